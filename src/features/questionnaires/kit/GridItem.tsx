import {StyleSheet, View} from 'react-native'
import {CheckIcon} from '#/ui/icons'
import {Picture} from '#/ui/Picture'
import {PlaceholderTile} from '#/ui/PlaceholderTile'
import {Heading4} from '#/ui/Text'
import {COLORS, THEME_COLORS} from '#/ui/theme'
import type {Choices} from '../questionnaire'
import {Choice, Each, labelOf} from './Choice'
import {CHOSEN_PICTURE, look} from './look'

/** Options as tiles with pictures, two in a row. */
export const GridItem = ({options, title, onPress, isSingle}: Choices) => (
  <View>
    {title && <Heading4 text={title} style={styles.title} textStyle={styles.bold} />}
    <View style={styles.tiles}>
      <Each options={options}>
        {option => {
          const label = labelOf(option, 'name', 'short_name')
          const size = option.selected ? styles.large : styles.small
          return (
            <Choice
              option={option}
              label={label}
              onPress={onPress}
              isSingle={isSingle}
              style={[look.card, styles.tile]}
            >
              <Picture
                uri={option.logo}
                fallback={<PlaceholderTile kind="college" style={[size, styles.picture]} />}
                style={[size, styles.picture]}
              />
              {option.selected ? (
                <View style={styles.tint}>
                  <View style={styles.tick}>
                    <CheckIcon size={28} color={COLORS.WHITE_COLOR} />
                  </View>
                  <Heading4 text={label} numberOfLines={6} textStyle={[styles.label, look.white]} />
                </View>
              ) : (
                <Heading4 text={label} numberOfLines={6} style={styles.under} textStyle={styles.label} />
              )}
            </Choice>
          )
        }}
      </Each>
    </View>
  </View>
)

const styles = StyleSheet.create({
  title: {marginTop: 30},
  bold: {fontWeight: '700', color: COLORS.BLACK_COLOR},
  tiles: {marginTop: 40, flexDirection: 'row', flexWrap: 'wrap', gap: 12},
  // Room for a name of six lines, since many colleges differ only in their last word. Chosen tiles have the same height,
  // so that a tap doesn't shift the layout.
  tile: {
    width: '46%',
    height: 160,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    overflow: 'hidden',
  },
  picture: {borderRadius: 8},
  small: {width: 40, height: 40},
  large: {width: 80, height: 80},
  under: {marginTop: 8, minHeight: 40, paddingHorizontal: 12},
  label: {lineHeight: 18, textAlign: 'center', color: THEME_COLORS.DARK_MAIN},
  tint: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    gap: 8,
    backgroundColor: CHOSEN_PICTURE,
  },
  tick: {width: 40, height: 40, alignItems: 'center', justifyContent: 'center'},
})
