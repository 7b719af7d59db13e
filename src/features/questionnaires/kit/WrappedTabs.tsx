import {StyleSheet, View} from 'react-native'
import {CheckIcon} from '#/ui/icons'
import {Picture} from '#/ui/Picture'
import {Heading4} from '#/ui/Text'
import {COLORS} from '#/ui/theme'
import type {Choices} from '../questionnaire'
import {Choice, labelOf} from './Choice'
import {look} from './look'

/** Options one below the other, each with a small picture. */
export const WrappedTabs = ({options, heading, ...choice}: Choices & {heading?: string}) => (
  <View>
    {heading && <Heading4 text={heading} style={styles.heading} textStyle={styles.bold} />}
    <View style={styles.tabs}>
      {options.map(option => {
        const label = labelOf(option, 'name', 'short_name')
        return (
          <Choice
            key={option.id}
            {...choice}
            option={option}
            label={label}
            style={[look.card, styles.tab, option.selected && look.chosen]}
          >
            <View style={styles.place}>
              {option.selected ? (
                <CheckIcon color={COLORS.WHITE_COLOR} />
              ) : (
                <Picture uri={option.logo} style={styles.picture} />
              )}
            </View>
            <Heading4
              text={label}
              numberOfLines={2}
              style={styles.label}
              textStyle={[styles.text, option.selected && look.white]}
            />
          </Choice>
        )
      })}
    </View>
  </View>
)

const styles = StyleSheet.create({
  heading: {marginTop: 32},
  bold: {fontWeight: '800'},
  tabs: {marginTop: 12, gap: 12},
  tab: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 20,
    borderRadius: 12,
  },
  place: {width: 32, height: 32, alignItems: 'center', justifyContent: 'center'},
  picture: {width: 32, height: 32, borderRadius: 4},
  label: {flex: 1},
  text: {fontSize: 16, lineHeight: 22, color: '#5a5a5a'},
})
