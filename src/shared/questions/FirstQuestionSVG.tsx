import {Circle, Path, Svg} from '#/platform/svg'
import {COLORS, THEME_COLORS} from '#/ui/theme'

/** Two speech bubbles: a question, and an answer that is being written. */
export const FirstQuestionSVG = () => (
  <Svg width={240} height={190} viewBox="0 0 240 190" fill="none">
    <Path d="M28 176a92 8 0 1 0 184 0a92 8 0 1 0-184 0Z" fill={THEME_COLORS.PURPLE_1} />
    <Circle cx={120} cy={88} r={80} fill={THEME_COLORS.PURPLE_1} />
    <Path
      d="M48 36h92a14 14 0 0 1 14 14v50a14 14 0 0 1-14 14H82l-22 20v-20H48a14 14 0 0 1-14-14V50a14 14 0 0 1 14-14Z"
      fill={THEME_COLORS.PURPLE_MAIN}
    />
    <Path
      d="M82 64a12 12 0 1 1 18 10.5c-4 2.3-6 4.5-6 9.500M94 96v.1"
      stroke={COLORS.WHITE_COLOR}
      strokeWidth={7}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <Path
      d="M134 92h58a12 12 0 0 1 12 12v32a12 12 0 0 1-12 12h-6v16l-18-16h-34a12 12 0 0 1-12-12v-32a12 12 0 0 1 12-12Z"
      fill={THEME_COLORS.PRIMARY}
      stroke={COLORS.WHITE_COLOR}
      strokeWidth={4}
    />
    <Path
      d="M145 120v.1M163 120v.1M181 120v.1"
      stroke={COLORS.WHITE_COLOR}
      strokeWidth={8}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <Path
      d="M188 34v14M181 41h14M26 146v10M21 151h10"
      stroke={THEME_COLORS.EXAM_EVENT_MARK}
      strokeWidth={4}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
)
