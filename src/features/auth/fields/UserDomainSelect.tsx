import type {ComponentType} from 'react'
import {StyleSheet, View} from 'react-native'
import type {UserDomainItem} from '#/services/AppApi'
import {
  CollegeSVGIcon,
  CollegeUnselectedSVGIcon,
  SchoolBookSVGIcon,
  SchoolBookUnselectedSVGIcon,
  StudyAbroadSVGIcon,
  StudyAbroadUnselectedSVGIcon,
} from '#/ui/domainDrawings'
import {fieldBox} from '#/ui/form/fieldBox'
import type {DrawingProps} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {actuatedNormalizeVertical} from '#/ui/scaling'
import {CustomText, Heading4} from '#/ui/Text'
import {COLORS, THEME_COLORS} from '#/ui/theme'

const DRAWINGS: Partial<Record<string, Record<'chosen' | 'other', ComponentType<DrawingProps>>>> = {
  school: {chosen: SchoolBookSVGIcon, other: SchoolBookUnselectedSVGIcon},
  studyabroad: {chosen: StudyAbroadSVGIcon, other: StudyAbroadUnselectedSVGIcon},
  www: {chosen: CollegeSVGIcon, other: CollegeUnselectedSVGIcon},
}

interface Props {
  domainData: UserDomainItem[]
  selectedId?: number
  onSelect?: (domain: UserDomainItem) => void
}

/** Takes the student's target domain. */
export const UserDomainSelect = ({domainData, selectedId, onSelect}: Props) => (
  <View>
    <Heading4 text="What is your primary target?" />
    <View accessibilityRole="radiogroup" accessibilityLabel="What is your primary target?" style={styles.row}>
      {domainData.map(domain => (
        <DomainCard
          key={domain.name}
          domain={domain}
          isChosen={domain.id === selectedId}
          onPress={() => onSelect?.(domain)}
        />
      ))}
    </View>
  </View>
)

interface CardProps {
  domain: UserDomainItem
  isChosen: boolean
  onPress: () => void
}

function DomainCard({domain, isChosen, onPress}: CardProps) {
  const Drawing = DRAWINGS[domain.name]?.[isChosen ? 'chosen' : 'other']
  return (
    <PressableFade
      accessibilityRole="radio"
      accessibilityLabel={domain.domain}
      accessibilityState={{checked: isChosen}}
      onPress={onPress}
      style={[styles.card, isChosen && styles.chosenCard]}
    >
      <View style={[styles.ring, isChosen && styles.chosenRing]} />
      <View style={styles.drawing}>{Drawing && <Drawing />}</View>
      <CustomText numberOfLines={2} style={[styles.text, isChosen && styles.chosenText]}>
        {domain.domain.replaceAll(' ', '\n')}
      </CustomText>
    </PressableFade>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: 16, marginTop: 8},
  card: {
    ...fieldBox,
    flex: 95,
    maxWidth: 130,
    minHeight: actuatedNormalizeVertical(138),
    paddingVertical: 10,
    paddingHorizontal: 12,
  },
  chosenCard: {flex: 100, backgroundColor: THEME_COLORS.PURPLE_1},
  ring: {
    width: 20,
    height: 20,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: COLORS.COLOR_GREY_18,
  },
  chosenRing: {borderWidth: 4, borderColor: THEME_COLORS.PURPLE_6},
  drawing: {height: 24, marginTop: actuatedNormalizeVertical(20), marginBottom: 5},
  text: {color: THEME_COLORS.DARK_5},
  chosenText: {color: THEME_COLORS.PURPLE_6},
})
