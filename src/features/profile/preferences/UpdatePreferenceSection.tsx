import {StyleSheet, View} from 'react-native'
import {ABROAD, INDIA, type InterestType} from '#/services/EditProfileService'
import {
  CollegeSVGIcon,
  CollegeUnselectedSVGIcon,
  StudyAbroadSVGIcon,
  StudyAbroadUnselectedSVGIcon,
} from '#/ui/domainDrawings'
import {RadioMark} from '#/ui/form/RadioMark'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText, Heading3} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {interestsAt} from './interests'

const TILES = {
  [INDIA]: {caption: 'Indian Colleges', Icon: CollegeUnselectedSVGIcon, ChosenIcon: CollegeSVGIcon},
  [ABROAD]: {caption: 'Study Abroad', Icon: StudyAbroadUnselectedSVGIcon, ChosenIcon: StudyAbroadSVGIcon},
}

interface UpdatePreferenceSectionProps {
  education_level: number
  interestType?: InterestType
  setInterestType: (interest: InterestType) => void
}

/** The first question after a change of the level: colleges in India or abroad. */
export const UpdatePreferenceSection = ({
  education_level,
  interestType,
  setInterestType,
}: UpdatePreferenceSectionProps) => (
  <View style={styles.section}>
    {!interestType && (
      <CustomText style={styles.banner}>Update your preferences as per your new level selection</CustomText>
    )}
    <Heading3 text="What is your primary target?" textStyle={styles.question} />
    <View style={styles.tiles} accessibilityRole="radiogroup">
      {interestsAt(education_level).map(({id}) => {
        const {caption, Icon, ChosenIcon} = TILES[id]
        const isChosen = id === interestType
        return (
          <PressableFade
            key={id}
            accessibilityRole="radio"
            accessibilityLabel={caption}
            accessibilityState={{checked: isChosen}}
            onPress={() => setInterestType(id)}
            style={[styles.tile, isChosen && styles.chosen]}
          >
            <View style={styles.mark}>
              <RadioMark isChosen={isChosen} />
            </View>
            {isChosen ? <ChosenIcon /> : <Icon />}
            <CustomText numberOfLines={2} style={styles.caption}>
              {caption}
            </CustomText>
          </PressableFade>
        )
      })}
    </View>
  </View>
)

const styles = StyleSheet.create({
  section: {gap: 16},
  banner: {
    padding: 12,
    borderRadius: 8,
    fontSize: 13,
    lineHeight: 20,
    overflow: 'hidden',
    color: THEME_COLORS.DARK_5,
    backgroundColor: THEME_COLORS.YELLOW_10,
  },
  question: {fontFamily: FONTS.POPPINS_MEDIUM},
  tiles: {flexDirection: 'row', gap: 12},
  tile: {
    width: '48%',
    alignItems: 'center',
    gap: 8,
    padding: 12,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: THEME_COLORS.PURPLE_2,
  },
  chosen: {borderColor: THEME_COLORS.PURPLE_6, backgroundColor: THEME_COLORS.PURPLE_1},
  mark: {alignSelf: 'flex-end'},
  caption: {fontSize: 13, lineHeight: 20, textAlign: 'center', color: THEME_COLORS.DARK_MAIN},
})
