import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native'
import type {IdpOption} from '#/services/IdpService'
import {CheckIcon} from '#/ui/icons'
import {Picture} from '#/ui/Picture'
import {Heading4} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import type {Choices} from '../questionnaire'
import {Choice, Each, type Label, labelOf} from './Choice'
import {look} from './look'

/** Options as pills. */
export const IdpRoundedTabs = (choices: Choices) => (
  <Cards
    {...choices}
    names={['short_name', 'name', 'exam_short_name']}
    numberOfLines={1}
    style={styles.pills}
    cardStyle={styles.pill}
    textStyle={styles.pillText}
  />
)

/** Options with a small picture, which a tick replaces once they are chosen. */
export const WrappedTabs = (choices: Choices) => (
  <Cards
    {...choices}
    names={['name', 'short_name', 'exam_short_name']}
    numberOfLines={2}
    cardStyle={styles.logoCard}
    textStyle={styles.logoText}
    before={({selected, logo}) => (
      <View style={styles.logoPlace}>{selected ? <Tick /> : <Picture uri={logo} style={styles.logo} />}</View>
    )}
  />
)

/** Large options with a picture on one side until they are chosen. */
export const LargeTabList = (choices: Choices) => (
  <LargeCards
    {...choices}
    after={({image, logo}) => (
      <>
        <View style={styles.besidePicture} />
        <View style={styles.side}>
          <Picture uri={image || logo} style={styles.whole} />
        </View>
      </>
    )}
  />
)

/** Large options with a small round picture until they are chosen. */
export const CircleTabList = (choices: Choices) => (
  <LargeCards
    {...choices}
    after={({image, logo}) => (
      <Picture
        uri={image || logo}
        style={styles.round}
        fallback={<View style={[styles.round, styles.missing]} />}
      />
    )}
  />
)

const LargeCards = (props: Choices & Pick<CardsProps, 'after'>) => (
  <Cards {...props} names={['name', 'value']} cardStyle={styles.large} textStyle={styles.largeText} />
)

interface CardsProps extends Choices {
  names: Label[]
  numberOfLines?: number
  style?: StyleProp<ViewStyle>
  cardStyle: StyleProp<ViewStyle>
  textStyle: StyleProp<TextStyle>
  /** Content before the label. The default is a tick for chosen options. */
  before?: (option: IdpOption) => ReactNode
  /** Content after the label, for options that aren't chosen. */
  after?: (option: IdpOption) => ReactNode
}

/** A list of options as wide as the page. */
const Cards = ({
  options,
  title,
  names,
  numberOfLines,
  style,
  cardStyle,
  textStyle,
  before = tickChosen,
  after,
  onPress,
  isSingle,
}: CardsProps) => (
  <View style={[styles.cards, style]}>
    {title && <Heading4 text={title} textStyle={styles.title} />}
    <Each options={options}>
      {option => {
        const label = labelOf(option, ...names)
        return (
          <Choice
            option={option}
            label={label}
            onPress={onPress}
            isSingle={isSingle}
            style={[look.card, styles.card, cardStyle, option.selected && look.chosen]}
          >
            {before(option)}
            <Heading4
              text={label}
              numberOfLines={numberOfLines}
              style={styles.label}
              textStyle={[textStyle, option.selected && look.white]}
            />
            {!option.selected && after?.(option)}
          </Choice>
        )
      }}
    </Each>
  </View>
)

const Tick = () => <CheckIcon color={COLORS.WHITE_COLOR} />
const tickChosen = ({selected}: IdpOption) => selected && <Tick />

const styles = StyleSheet.create({
  cards: {marginTop: 32, gap: 12},
  title: {fontWeight: '800'},
  card: {flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingVertical: 20},
  label: {flex: 1},

  pills: {marginTop: 8},
  pill: {borderRadius: 32},
  pillText: {fontFamily: FONTS.POPPINS_MEDIUM},

  logoCard: {borderRadius: 12},
  logoText: {fontSize: 16, lineHeight: 22, color: '#5a5a5a'},
  logoPlace: {width: 32, height: 32, alignItems: 'center', justifyContent: 'center'},
  logo: {width: 32, height: 32, borderRadius: 4},

  large: {
    gap: 20,
    minHeight: 100,
    paddingVertical: 25,
    paddingHorizontal: 24,
    borderRadius: 10,
    overflow: 'hidden',
  },
  largeText: {color: THEME_COLORS.DARK_MAIN},
  // Phones leave the card's padding out of a height of 100 %, and browsers don't stretch a picture between two edges.
  side: {position: 'absolute', top: 0, right: 0, bottom: 0, width: 120},
  whole: {width: '100%', height: '100%'},
  besidePicture: {width: 80},
  round: {width: 50, height: 50, borderRadius: 25},
  missing: {backgroundColor: THEME_COLORS.PURPLE_10},
})
