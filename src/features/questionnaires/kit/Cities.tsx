import {StyleSheet, View} from 'react-native'
import {CheckIcon, LocationIcon} from '#/ui/icons'
import {Picture} from '#/ui/Picture'
import {CustomText, Heading4} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import type {Choices} from '../questionnaire'
import {Choice, Each, labelOf} from './Choice'
import {CHOSEN_PICTURE, look, MARK} from './look'

/** The number of cities that show as pictures. */
const TILES = 6

/** Shows the first cities as pictures, and the others as rows with a checkbox. A short list shows as both. */
export const Cities = ({options, ...choices}: Choices) => (
  <>
    <Tiles {...choices} options={options.slice(0, TILES)} />
    <Rows {...choices} options={options.length > TILES ? options.slice(TILES) : options} />
  </>
)

const Tiles = ({options, ...choice}: Choices) => (
  <View>
    <Heading4 text="Popular" style={styles.popular} textStyle={styles.bold} />
    <View style={styles.tiles}>
      {options.map(option => {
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
                <CustomText numberOfLines={2} style={[styles.name, look.white]}>
                  {label}
                </CustomText>
              </View>
            ) : (
              <CustomText numberOfLines={2} style={styles.name}>
                {label}
              </CustomText>
            )}
          </Choice>
        )
      })}
    </View>
  </View>
)

const Rows = ({options, onPress, isSingle}: Choices) => (
  <View style={styles.rows}>
    <Heading4 text="Other" style={styles.other} textStyle={styles.bold} />
    <Each options={options}>
      {option => {
        const label = labelOf(option, 'name')
        return (
          <Choice option={option} label={label} onPress={onPress} isSingle={isSingle} style={styles.row}>
            <Heading4 text={label} style={styles.label} textStyle={styles.medium} />
            <View style={styles.box}>{option.selected && <CheckIcon size={16} color={MARK} />}</View>
          </Choice>
        )
      }}
    </Each>
  </View>
)

const styles = StyleSheet.create({
  bold: {fontWeight: '700'},

  popular: {marginTop: 30},
  tiles: {marginTop: 12, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between'},
  // Three fit into a row, on a narrow screen too.
  tile: {
    width: '32%',
    maxWidth: 102,
    height: 120,
    marginVertical: 9,
    alignItems: 'center',
    overflow: 'hidden',
  },
  picture: {width: '88%', height: 66, borderRadius: 8},
  missing: {alignItems: 'center', justifyContent: 'center', backgroundColor: THEME_COLORS.PURPLE_10},
  round: {width: '100%', aspectRatio: 1, borderRadius: 51},
  tint: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 10,
    gap: 4,
    backgroundColor: CHOSEN_PICTURE,
  },
  name: {marginTop: 5, textAlign: 'center'},

  rows: {marginTop: 18},
  other: {marginTop: 12},
  row: {flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 32, marginTop: 8},
  label: {flex: 1},
  medium: {fontFamily: FONTS.POPPINS_MEDIUM},
  box: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 5,
    borderColor: THEME_COLORS.PURPLE_3,
  },
})
