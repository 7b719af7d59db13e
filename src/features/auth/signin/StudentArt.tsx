import {Circle, Path, Rect, Svg} from '#/platform/svg'
import type {DrawingProps} from '#/ui/icons'
import {COLORS, THEME_COLORS} from '#/ui/theme'

const {PRIMARY, PURPLE_1, PURPLE_2, PURPLE_3, PURPLE_7, PURPLE_14, PURPLE_MAIN} = THEME_COLORS
const WHITE = THEME_COLORS.WHITE_COLOR
const YELLOW = THEME_COLORS.EXAM_EVENT_DARK_YELLOW
const PAPER = THEME_COLORS.COLOR_ORANGE_9
const PAPER_EDGE = THEME_COLORS.SECONDARY_BUTTON_BORDER
const ORANGE_SHADE = THEME_COLORS.SECONDARY_BUTTON_TEXT
const HAIR = COLORS.COLOR_WHITE_9
const SKIN = '#CF9169'
const SKIN_SHADE = '#B97B56'

/** A student with a laptop on a pile of books. A panel may cover the lower end. */
export const StudentArt = (props: DrawingProps) => (
  <Svg
    width={230}
    height={330}
    viewBox="0 0 230 330"
    preserveAspectRatio="none"
    fill="none"
    strokeLinecap="round"
    strokeLinejoin="round"
    {...props}
  >
    {/* Plant */}
    <Path d="M203 300C208 262 204 232 194 208" stroke={PURPLE_14} strokeWidth={3} />
    <Path d="M206 264c-3-20 4-34 20-42 3 19-4 34-20 42Z" fill={PURPLE_7} />
    <Path d="M203 242c-17-4-26-15-27-32 17 3 26 14 27 32Z" fill={PURPLE_14} />
    <Path d="M197 218c-4-17 1-30 14-39 5 16 0 30-14 39Z" fill={PURPLE_14} />
    {/* Cap and sparks */}
    <Path d="M39 64l3 13c2 5 10 7 19 5s15-7 14-12l-3-13" fill={PRIMARY} />
    <Path d="M53 42 87 50 60 70 26 62Z" fill={WHITE} />
    <Path d="M57 56 80 55 82 70" stroke={YELLOW} strokeWidth={2.5} />
    <Circle cx={82} cy={73} r={3.5} fill={YELLOW} />
    <Path d="M190 92l3 8 8 3-8 3-3 8-3-8-8-3 8-3Z" fill={YELLOW} />
    <Circle cx={24} cy={128} r={4} fill={PRIMARY} />
    <Circle cx={176} cy={52} r={3} fill={PURPLE_3} />
    <Path d="M14 172h10M19 167v10" stroke={PURPLE_3} strokeWidth={2.5} />
    {/* Books */}
    <Rect x={22} y={262} width={176} height={26} rx={5} fill={PRIMARY} />
    <Path d="M198 267H40a8 8 0 0 0 0 16h158Z" fill={PAPER} />
    <Path d="M46 275h152" stroke={PAPER_EDGE} strokeWidth={1.5} />
    <Rect x={34} y={288} width={172} height={42} rx={5} fill={PURPLE_3} />
    <Path d="M52 288h12v42H52Z" fill={PURPLE_14} />
    {/* Hair behind, body */}
    <Path d="M87 82c-1 34-13 50-7 82h75c6-32-6-48-7-82Z" fill={HAIR} />
    <Path d="M78 164c1-16 14-22 28-26h22c14 4 27 10 28 26l-6 72H84Z" fill={PRIMARY} />
    <Path d="M107 116h20v23c0 8-20 8-20 0Z" fill={SKIN_SHADE} />
    <Path d="M103 139c4 12 24 12 28 0" stroke={ORANGE_SHADE} strokeWidth={4} />
    {/* Head */}
    <Circle cx={117} cy={86} r={30} fill={HAIR} />
    <Path d="M93 74h48v26a24 24 0 0 1-48 0Z" fill={SKIN} />
    <Path
      d="M89 104c-8-34 6-52 29-52s35 17 28 52c-4-8-6-15-7-23-14 3-27 0-34-8-2 12-8 21-16 31Z"
      fill={HAIR}
    />
    <Circle cx={108} cy={97} r={2.4} fill={HAIR} />
    <Circle cx={127} cy={97} r={2.4} fill={HAIR} />
    <Path d="M104 90c2-2 5-2 7-1M124 89c2-1 5-1 7 1" stroke={HAIR} strokeWidth={1.8} />
    <Path d="M111 109c3 5 10 5 13 0" stroke={WHITE} strokeWidth={3} />
    <Circle cx={101} cy={105} r={4} fill={PRIMARY} opacity={0.35} />
    <Circle cx={134} cy={105} r={4} fill={PRIMARY} opacity={0.35} />
    {/* Legs */}
    <Path d="M96 240h42v16H96Z" stroke={PURPLE_2} strokeWidth={14} fill={PURPLE_2} />
    <Path d="M142 238C176 238 188 244 184 250S146 257 116 253" stroke={PURPLE_2} strokeWidth={23} />
    <Path d="M114 237C58 237 46 244 50 250S90 257 118 253" stroke={PURPLE_1} strokeWidth={23} />
    <Path d="M118 241.5h8c3 6 8 9 15 10 6 1 9 4 9 9v4h-32Z" fill={PRIMARY} />
    <Path d="M119 263.5h30" stroke={WHITE} strokeWidth={3.5} />
    {/* Arms and laptop */}
    <Path
      d="M88 164C70 184 66 204 84 218M146 164C164 184 168 204 150 218"
      stroke={PRIMARY}
      strokeWidth={19}
    />
    <Path
      d="M95 172C86 182 83 192 84 204M139 172C148 182 151 192 150 204"
      stroke={ORANGE_SHADE}
      strokeWidth={2.5}
    />
    <Circle cx={86} cy={221} r={8} fill={SKIN} />
    <Circle cx={148} cy={221} r={8} fill={SKIN} />
    <Rect x={83} y={182} width={68} height={46} rx={6} fill={PURPLE_3} />
    <Rect x={76} y={225} width={82} height={7} rx={3.5} fill={PURPLE_14} />
    <Circle cx={117} cy={205} r={7.5} fill={PURPLE_MAIN} />
    <Path d="M113.5 205l2.5 2.5 5-5" stroke={WHITE} strokeWidth={2} />
  </Svg>
)
