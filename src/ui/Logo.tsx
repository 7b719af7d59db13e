import {Path, Svg} from '#/platform/svg'
import {THEME_COLORS} from './theme'

interface LogoProps {
  height?: number
  /** For dark backgrounds. */
  white?: boolean
  /** False if the caller draws the star itself, to animate it. */
  star?: boolean
}

const SIGN = 'M52 26A18.5 18.5 0 1 1 15 26A18.5 18.5 0 1 1 52 26ZM33.5 44.5H56'
const STAR = 'M33.5 16.5Q35.4 24.1 43 26Q35.4 27.9 33.5 35.5Q31.6 27.9 24 26Q31.6 24.1 33.5 16.5Z'
const NAME =
  'M35.1 5.7L27.1 5.7L22.2-0.2Q20.2 0.3 18.1 0.3Q13.6 0.3 9.8-1.8Q6-3.9 3.8-7.7Q1.6-11.4 1.6-16.1Q1.6-20.8 3.8-24.6Q6-28.3 9.8-30.5Q13.6-32.6 18.1-32.6Q22.6-32.6 26.4-30.5Q30.1-28.3 32.3-24.6Q34.5-20.8 34.5-16.1Q34.5-11.9 32.7-8.3Q30.9-4.8 27.7-2.6L35.1 5.7M8.2-16.1Q8.2-12.9 9.5-10.5Q10.7-8.1 12.9-6.7Q15.2-5.4 18.1-5.4Q21-5.4 23.2-6.7Q25.4-8.1 26.6-10.5Q27.9-12.9 27.9-16.1Q27.9-19.4 26.6-21.8Q25.4-24.2 23.2-25.5Q21-26.8 18.1-26.8Q15.2-26.8 12.9-25.5Q10.7-24.2 9.5-21.8Q8.2-19.4 8.2-16.1M56.9-25.5L63.4-25.5L63.4 0L56.9 0L56.9-3.2Q55.7-1.6 53.7-0.6Q51.7 0.3 49.4 0.3Q46.4 0.3 44.1-0.9Q41.8-2.2 40.5-4.7Q39.1-7.1 39.1-10.5L39.1-25.5L45.6-25.5L45.6-11.5Q45.6-8.4 47.1-6.8Q48.6-5.2 51.2-5.2Q53.9-5.2 55.4-6.8Q56.9-8.4 56.9-11.5L56.9-25.5M73-28.5Q71.3-28.5 70.2-29.6Q69.1-30.7 69.1-32.3Q69.1-33.9 70.2-35Q71.3-36.1 73-36.1Q74.8-36.1 75.9-35Q77-33.9 77-32.3Q77-30.7 75.9-29.6Q74.8-28.5 73-28.5M69.8-25.5L76.2-25.5L76.2 0L69.8 0L69.8-25.5M82.6-34L89-34L89 0L82.6 0L82.6-34M95.4-34L101.8-34L101.8 0L95.4 0L95.4-34M119.5 0.4Q115.8 0.4 112.8-1.2Q109.9-2.9 108.2-5.8Q106.5-8.8 106.5-12.7Q106.5-16.7 108.3-19.6Q110-22.6 113-24.3Q116-25.9 119.6-25.9Q123.3-25.9 126.3-24.3Q129.3-22.6 131-19.6Q132.8-16.7 132.8-12.7Q132.8-8.8 131-5.8Q129.2-2.9 126.2-1.2Q123.2 0.4 119.5 0.4M119.5-5.2Q121.2-5.2 122.8-6Q124.3-6.9 125.2-8.6Q126.1-10.3 126.1-12.7Q126.1-16.4 124.2-18.3Q122.3-20.3 119.6-20.3Q116.8-20.3 114.9-18.3Q113.1-16.4 113.1-12.7Q113.1-9.1 114.9-7.2Q116.7-5.2 119.5-5.2M143.9-21.5Q145.2-23.6 147.2-24.7Q149.2-25.9 151.8-25.9L151.8-19.1L150.1-19.1Q147-19.1 145.5-17.7Q143.9-16.2 143.9-12.7L143.9 0L137.5 0L137.5-25.5L143.9-25.5L143.9-21.5M154.4-12.8Q154.4-16.7 156-19.7Q157.5-22.7 160.1-24.3Q162.8-25.9 166.1-25.9Q168.9-25.9 171.1-24.7Q173.2-23.6 174.5-21.8L174.5-25.5L181-25.5L181 0L174.5 0L174.5-3.7Q173.2-1.9 171.1-0.8Q168.9 0.4 166 0.4Q162.8 0.4 160.1-1.2Q157.5-2.9 156-5.9Q154.4-8.9 154.4-12.8M174.5-12.7Q174.5-15.1 173.6-16.8Q172.6-18.4 171.1-19.3Q169.5-20.2 167.7-20.2Q165.9-20.2 164.4-19.4Q162.9-18.5 161.9-16.8Q161-15.1 161-12.8Q161-10.5 161.9-8.8Q162.9-7.1 164.4-6.2Q166-5.2 167.7-5.2Q169.5-5.2 171.1-6.1Q172.6-7 173.6-8.7Q174.5-10.4 174.5-12.7'

const ink = (white: boolean) => (white ? THEME_COLORS.WHITE_COLOR : THEME_COLORS.PURPLE_MAIN)

const Sign = ({white, star}: {white: boolean; star: boolean}) => (
  <>
    <Path d={SIGN} stroke={ink(white)} strokeWidth={9.5} strokeLinecap="round" strokeLinejoin="round" />
    {star && <Path d={STAR} fill={THEME_COLORS.PRIMARY} />}
  </>
)

/** The sign alone: a Q around a guiding star. */
export const LogoMark = ({height = 64, white = false, star = true}: LogoProps) => (
  <Svg width={height} height={height} viewBox="7 -1.5 55 55" fill="none">
    <Sign white={white} star={star} />
  </Svg>
)

/** Only the star, positioned over a logo without one. */
export const LogoStar = ({size}: {size: number}) => (
  <Svg width={size} height={size} viewBox="23.9 16.4 19.2 19.2">
    <Path d={STAR} fill={THEME_COLORS.PRIMARY} />
  </Svg>
)

/** The sign and the name. */
export const Logo = ({height = 40, white = false, star = true}: LogoProps) => (
  <Svg
    width={(height * 241) / 50}
    height={height}
    viewBox="10 1 241 50"
    fill="none"
    accessibilityRole="image"
    accessibilityLabel="Quillora"
  >
    <Sign white={white} star={star} />
    <Path d={NAME} fill={ink(white)} transform="translate(69 44)" />
  </Svg>
)
