import {Path, Svg} from 'react-native-svg'
import {THEME_COLORS} from './theme'

interface LogoProps {
  height?: number
  /** For dark grounds. */
  white?: boolean
  /** Off where something else draws the star, to move it. */
  star?: boolean
}

const SIGN = 'M15 57V26A18.5 18.5 0 1 1 33.5 44.5H27'
const STAR = 'M33.5 16.5Q35.4 24.1 43 26Q35.4 27.9 33.5 35.5Q31.6 27.9 24 26Q31.6 24.1 33.5 16.5Z'
const NAME =
  'M15 -12.3H9.6V0H3.2V-32.1H15Q18.7 -32.1 21.3 -30.8Q24 -29.5 25.3 -27.3Q26.6 -25 26.6 -22.2Q26.6 -19.6 25.4 -17.3Q24.1 -15.1 21.6 -13.7Q19 -12.3 15 -12.3ZM20 -22.2Q20 -26.9 14.7 -26.9H9.6V-17.5H14.7Q17.4 -17.5 18.7 -18.7Q20 -20 20 -22.2ZM44.8 -25.9V-19.1H43.1Q40.1 -19.1 38.5 -17.7Q37 -16.2 37 -12.7V0H30.5V-25.5H37V-21.5Q38.2 -23.6 40.2 -24.7Q42.2 -25.9 44.8 -25.9ZM58.5 -25.9Q61.4 -25.9 63.5 -24.7Q65.6 -23.6 66.9 -21.8V-25.5H73.4V0H66.9V-3.7Q65.7 -1.9 63.5 -0.8Q61.3 0.4 58.5 0.4Q55.2 0.4 52.6 -1.2Q50 -2.9 48.4 -5.9Q46.9 -8.9 46.9 -12.8Q46.9 -16.7 48.4 -19.7Q50 -22.7 52.6 -24.3Q55.2 -25.9 58.5 -25.9ZM60.2 -20.2Q58.4 -20.2 56.9 -19.4Q55.3 -18.5 54.4 -16.8Q53.4 -15.1 53.4 -12.8Q53.4 -10.5 54.4 -8.8Q55.3 -7.1 56.9 -6.2Q58.4 -5.2 60.2 -5.2Q62 -5.2 63.5 -6.1Q65.1 -7 66 -8.7Q66.9 -10.4 66.9 -12.7Q66.9 -15.1 66 -16.8Q65.1 -18.4 63.5 -19.3Q62 -20.2 60.2 -20.2ZM89.7 -5.9 96.2 -25.5H103L93.6 0H85.8L76.4 -25.5H83.3ZM105.4 -32.3Q105.4 -33.9 106.5 -35Q107.6 -36.1 109.3 -36.1Q111 -36.1 112.2 -35Q113.3 -33.9 113.3 -32.3Q113.3 -30.7 112.2 -29.6Q111 -28.5 109.3 -28.5Q107.6 -28.5 106.5 -29.6Q105.4 -30.7 105.4 -32.3ZM112.5 -25.5V0H106.1V-25.5ZM132.3 0 127.1 -7.9 122.4 0H115.5L123.9 -12.8L115.4 -25.5H122.7L127.9 -17.6L132.6 -25.5H139.5L131.1 -12.8L139.6 0Z'

const ink = (white: boolean) => (white ? THEME_COLORS.WHITE_COLOR : THEME_COLORS.PURPLE_MAIN)

const Sign = ({white, star}: {white: boolean; star: boolean}) => (
  <>
    <Path d={SIGN} stroke={ink(white)} strokeWidth={9.5} strokeLinecap="round" strokeLinejoin="round" />
    {star && <Path d={STAR} fill={THEME_COLORS.PRIMARY} />}
  </>
)

/** The sign alone: a P around a guiding star. */
export const LogoMark = ({height = 64, white = false, star = true}: LogoProps) => (
  <Svg width={height} height={height} viewBox="1.5 0 64 64" fill="none">
    <Sign white={white} star={star} />
  </Svg>
)

/** The star in its place on a `LogoMark` of the same height, whose middle is the star's own. */
export const LogoStar = ({height = 64}: {height?: number}) => (
  <Svg width={height * 0.3} height={height * 0.3} viewBox="23.9 16.4 19.2 19.2">
    <Path d={STAR} fill={THEME_COLORS.PRIMARY} />
  </Svg>
)

/** The sign and the name. */
export const Logo = ({height = 40, white = false, star = true}: LogoProps) => (
  <Svg
    width={(height * 202) / 60}
    height={height}
    viewBox="8 2 202 60"
    fill="none"
    accessibilityRole="image"
    accessibilityLabel="Pravix"
  >
    <Sign white={white} star={star} />
    <Path d={NAME} fill={ink(white)} transform="translate(69 44)" />
  </Svg>
)
