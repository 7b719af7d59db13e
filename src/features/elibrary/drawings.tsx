import {StyleSheet, View} from 'react-native'
import {Circle, Path, Rect, Svg} from '#/platform/svg'
import {CustomText} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'

/** An open folder under a lamp, among loose sheets. */
export const EmptyBookListSVG = () => (
  <Svg width={220} height={180} viewBox="0 0 220 180" fill="none">
    <Path d="M110 0v26" stroke={THEME_COLORS.PURPLE_14} strokeWidth={2} />
    <Path d="M84 48a26 24 0 0 1 52 0Z" fill={THEME_COLORS.PURPLE_MAIN} />
    <Path d="M84 48h52l34 100H50Z" fill={THEME_COLORS.PURPLE_1} />
    <Circle cx={110} cy={50} r={6} fill={THEME_COLORS.EXAM_EVENT_DARK_YELLOW} />
    <Path d="m22 96 30-8 8 34-30 8ZM170 74l28 10-12 32-28-10Z" fill={THEME_COLORS.PURPLE_10} />
    <Path
      d="m30 102 16-4M32 110l16-4M174 86l16 6M171 94l16 6"
      stroke={THEME_COLORS.PURPLE_3}
      strokeWidth={2}
      strokeLinecap="round"
    />
    <Path d="M62 92h34l8 10h54v60H62Z" fill={THEME_COLORS.PURPLE_6} />
    <Rect x={74} y={96} width={72} height={46} rx={3} fill={COLORS.WHITE_COLOR} />
    <Path d="M84 108h40M84 116h52" stroke={THEME_COLORS.PURPLE_2} strokeWidth={3} strokeLinecap="round" />
    <Path d="M50 124h120l-12 42H62Z" fill={THEME_COLORS.PURPLE_7} />
  </Svg>
)

/** Curves and a ringed disc in the corner of the home page's header, as high as the header. */
export const ElabillastrationSVG = () => (
  <Svg width={145} height="100%" viewBox="0 0 145 152" preserveAspectRatio="xMaxYMax" fill="none">
    <Path d="M145 30C100 34 74 60 66 96s-30 48-66 56h145Z" fill={THEME_COLORS.PURPLE_7} opacity={0.45} />
    <Path d="M145 78c-30 4-44 20-50 42s-18 28-36 32h86Z" fill={THEME_COLORS.PURPLE_14} opacity={0.35} />
    <Circle cx={104} cy={34} r={11} fill={THEME_COLORS.PURPLE_14} opacity={0.6} />
    <Circle cx={104} cy={34} r={18} stroke={THEME_COLORS.PURPLE_14} opacity={0.5} />
  </Svg>
)

/** A speech bubble. */
export const EmptyReviewSVG = () => (
  <Svg width={81} height={65} viewBox="0 0 81 65" fill="none">
    <Circle cx={40} cy={32} r={32} fill={THEME_COLORS.PURPLE_10} />
    <Path
      d="M20 16h40a5 5 0 0 1 5 5v18a5 5 0 0 1-5 5H36l-9 8v-8h-7a5 5 0 0 1-5-5V21a5 5 0 0 1 5-5Z"
      fill={COLORS.WHITE_COLOR}
    />
    <Path d="M24 26h32M24 34h20" stroke={THEME_COLORS.PURPLE_3} strokeWidth={3} strokeLinecap="round" />
    <Path d="m74 8 4 5-4 5-4-5Z" fill={THEME_COLORS.BLUE_2} />
    <Path
      d="m7 44 1.800 3.800 4.200.500-3.100 2.900.800 4.100L7 53.300l-3.700 2 .800-4.100L1 48.300l4.200-.500Z"
      fill="#A7CE16"
    />
  </Svg>
)

export const ReviewBackgroundVectorSVG = () => (
  <Svg width={258} height={64} viewBox="0 0 258 64" fill="none">
    <Path
      d="M22 20C58-8 92 12 130 6s92-12 116 16-8 42-58 38-62-4-104 2-98-14-62-42Z"
      fill={THEME_COLORS.PURPLE_1}
      opacity={0.41}
    />
  </Svg>
)

/** The round button that opens "My Reads". */
export const MyReadFloatingIcon = () => (
  <View style={styles.ring}>
    <View style={styles.disc}>
      <CustomText fontSize={11} lineHeight={14} fontFamily={FONTS.POPPINS_SEMI_BOLD} style={styles.words}>
        {'My\nReads'}
      </CustomText>
    </View>
  </View>
)

const styles = StyleSheet.create({
  ring: {
    width: 72,
    height: 71,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 36,
    backgroundColor: THEME_COLORS.PURPLE_3,
  },
  disc: {
    width: 60,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 30,
    backgroundColor: THEME_COLORS.PURPLE_MAIN,
  },
  words: {textAlign: 'center', color: COLORS.WHITE_COLOR},
})
