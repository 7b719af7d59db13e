import {StyleSheet, View} from 'react-native'
import {CheckIcon} from '#/ui/icons'
import {Picture} from '#/ui/Picture'
import {Heading4} from '#/ui/Text'
import {COLORS, THEME_COLORS} from '#/ui/theme'
import type {Choices} from '../questionnaire'
import {Choice, labelOf} from './Choice'
import {look} from './look'

interface Props extends Choices {
  heading?: string
  /** A small round picture instead of one that fills the side. */
  circleImage?: boolean
}

/** Large cards, one below the other. */
export const LargeTabList = ({options, heading, circleImage, ...choice}: Props) => (
  <View style={styles.cards}>
    {heading && <Heading4 text={heading} textStyle={styles.bold} />}
    {options.map(option => {
      const label = labelOf(option, 'name', 'value')
      return (
        <Choice
          key={option.id}
          {...choice}
          option={option}
          label={label}
          style={[look.card, styles.card, option.selected && look.chosen]}
        >
          {option.selected && <CheckIcon color={COLORS.WHITE_COLOR} />}
          <Heading4
            text={label}
            style={[styles.label, !option.selected && styles.besidePicture]}
            textStyle={[styles.text, option.selected && look.white]}
          />
          {!option.selected && (
            <Picture
              uri={option.image || option.logo}
              style={circleImage ? styles.round : styles.side}
              fallback={circleImage ? <View style={[styles.round, styles.missing]} /> : null}
            />
          )}
        </Choice>
      )
    })}
  </View>
)

const styles = StyleSheet.create({
  cards: {marginTop: 32, gap: 12},
  bold: {fontWeight: '800'},
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    minHeight: 100,
    paddingVertical: 25,
    paddingHorizontal: 24,
    borderRadius: 10,
    overflow: 'hidden',
  },
  label: {flex: 1},
  besidePicture: {marginRight: 100},
  text: {color: THEME_COLORS.DARK_MAIN},
  round: {width: 50, height: 50, borderRadius: 25, marginLeft: -100},
  missing: {backgroundColor: THEME_COLORS.PURPLE_10},
  side: {position: 'absolute', right: 0, bottom: 0, width: 120, height: 100},
})
