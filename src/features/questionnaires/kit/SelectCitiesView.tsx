import {StyleSheet, View} from 'react-native'
import {CheckIcon, LocationIcon} from '#/ui/icons'
import {Picture} from '#/ui/Picture'
import {CustomText, Heading4} from '#/ui/Text'
import {COLORS, THEME_COLORS} from '#/ui/theme'
import type {Choices} from '../questionnaire'
import {Choice, labelOf} from './Choice'
import {CHOSEN_PICTURE, look} from './look'

/** So many cities show as pictures. */
export const FIRST_CITIES = 6

/** The first cities of a list, as pictures. */
export const SelectCitiesView = ({options, ...choice}: Choices) => (
  <View>
    <Heading4 text="Popular" style={styles.heading} textStyle={styles.bold} />
    <View style={styles.tiles}>
      {options.slice(0, FIRST_CITIES).map(option => {
        const label = labelOf(option, 'name')
        const isOn = option.selected
        return (
          <Choice key={option.id} {...choice} option={option} label={label} style={styles.tile}>
            <Picture
              uri={option.logo}
              style={isOn ? styles.round : styles.picture}
              fallback={
                <View style={[isOn ? styles.round : styles.picture, styles.missing]}>
                  <LocationIcon color={THEME_COLORS.PURPLE_MAIN} />
                </View>
              }
            />
            {isOn ? (
              <View style={[styles.round, styles.tint]}>
                <CheckIcon color={COLORS.WHITE_COLOR} />
                <CustomText numberOfLines={2} style={[styles.label, look.white]}>
                  {label}
                </CustomText>
              </View>
            ) : (
              <CustomText numberOfLines={2} style={styles.label}>
                {label}
              </CustomText>
            )}
          </Choice>
        )
      })}
    </View>
  </View>
)

const styles = StyleSheet.create({
  heading: {marginTop: 30},
  bold: {fontWeight: '700'},
  tiles: {marginTop: 12, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between'},
  tile: {width: 102, height: 120, marginVertical: 9, alignItems: 'center', overflow: 'hidden'},
  picture: {width: 90, height: 66, borderRadius: 8},
  missing: {alignItems: 'center', justifyContent: 'center', backgroundColor: THEME_COLORS.PURPLE_10},
  round: {width: 102, height: 102, borderRadius: 51},
  tint: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 10,
    gap: 4,
    backgroundColor: CHOSEN_PICTURE,
  },
  label: {marginTop: 5, textAlign: 'center'},
})
