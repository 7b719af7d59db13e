import {ScrollView, StyleSheet, View} from 'react-native'
import {textOf} from '#/core/records'
import {CheckIcon, LocationIcon, StarIcon} from '#/ui/icons'
import {Picture} from '#/ui/Picture'
import {PlaceholderTile} from '#/ui/PlaceholderTile'
import {CustomText, Heading3, Heading4} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import {Choice} from '../kit/Choice'
import {look} from '../kit/look'
import type {Choices} from '../questionnaire'
import type {CourseOption} from './CoursesRecomendation'

interface Props {
  data: CourseOption[]
  handleSelectTabs: Choices['onPress']
}

/** A horizontal list of a group's courses. */
export const RecommendedCard = ({data, handleSelectTabs}: Props) => (
  <View>
    <Heading3 text={data[0]?.groupName} textStyle={styles.group} />
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.cards}
    >
      {data.map(course => (
        <Course key={course.id} course={course} onPress={handleSelectTabs} />
      ))}
    </ScrollView>
  </View>
)

function Course({course, onPress}: {course: CourseOption; onPress: Choices['onPress']}) {
  const {logo, selected} = course
  const [name = '', college, rating, duration, fees] = [
    course.name,
    course.college_name,
    course.rating,
    course.duration,
    course.fees,
  ].map(textOf)
  const facts = [duration, fees && `Fees : ${fees}`].filter(Boolean)

  return (
    <View style={[look.card, styles.card]}>
      <View style={styles.head}>
        <Heading4 text={name} style={styles.fill} textStyle={styles.name} />
        <Picture
          uri={logo}
          style={styles.logo}
          fallback={<PlaceholderTile kind="college" style={styles.logo} />}
        />
      </View>
      <View style={styles.place}>
        <LocationIcon size={14} color={THEME_COLORS.DARK_4} />
        <CustomText style={styles.fill}>{college}</CustomText>
      </View>
      <View style={styles.divider} />
      <View style={styles.facts}>
        {!!rating && (
          <View style={styles.fact}>
            <CustomText>{rating}</CustomText>
            <StarIcon size={14} color={THEME_COLORS.BLUE_2} filled />
          </View>
        )}
        {facts.map(fact => (
          <View key={fact} style={styles.fact}>
            <CustomText style={styles.shrinking}>{fact}</CustomText>
          </View>
        ))}
      </View>
      <Choice
        option={course}
        label={`Select ${name}`}
        onPress={onPress}
        style={[styles.button, selected && styles.selected]}
      >
        {selected && <CheckIcon size={16} color={THEME_COLORS.GREEN_3} />}
        <Heading4
          text={selected ? 'Selected' : 'Select'}
          textStyle={[styles.label, selected && styles.selectedLabel]}
        />
      </Choice>
    </View>
  )
}

const styles = StyleSheet.create({
  group: {fontFamily: FONTS.POPPINS_SEMI_BOLD},
  // The list extends to the edges of the screen.
  strip: {marginHorizontal: -24},
  cards: {gap: 12, paddingHorizontal: 24, paddingVertical: 12},
  card: {width: 280, padding: 16, borderRadius: 12},
  head: {flexDirection: 'row', gap: 12, minHeight: 44},
  fill: {flex: 1},
  name: {fontFamily: FONTS.POPPINS_MEDIUM, color: THEME_COLORS.DARK_MAIN},
  logo: {width: 40, height: 40, borderRadius: 6},
  place: {flexDirection: 'row', alignItems: 'center', gap: 4, marginTop: 8},
  divider: {height: 1, marginVertical: 12, backgroundColor: THEME_COLORS.PURPLE_2},
  // Each fact has a border at its start. The first one of a line lies outside the box, which clips it.
  facts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignSelf: 'center',
    rowGap: 4,
    minHeight: 18,
    marginBottom: 12,
    overflow: 'hidden',
  },
  fact: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    maxWidth: '100%',
    marginStart: -1,
    paddingHorizontal: 8,
    borderStartWidth: 1,
    borderColor: THEME_COLORS.PURPLE_2,
  },
  shrinking: {flexShrink: 1},
  button: {
    flexDirection: 'row',
    gap: 8,
    minHeight: 44,
    marginTop: 'auto',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: THEME_COLORS.PRIMARY,
  },
  selected: {backgroundColor: THEME_COLORS.PURPLE_1},
  label: {fontFamily: FONTS.POPPINS_MEDIUM, color: COLORS.WHITE_COLOR},
  selectedLabel: {color: THEME_COLORS.DARK_5},
})
