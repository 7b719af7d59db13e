import {StyleSheet} from 'react-native'
import {AnimatedView} from '#/platform/AnimatedView'
import {Path, Svg} from '#/platform/svg'
import {THEME_COLORS} from './theme'

/** One path for all pieces of a colour, since phones create a native view for each shape. */
const SCRAPS = [
  [
    THEME_COLORS.PRIMARY,
    'M28 60l9 4-3 6-9-4ZM96 14l8-3 2 6-8 3ZM262 48l7 7-5 5-7-7ZM306 120l9-2 1 7-9 2ZM56 168l6 8-5 4-6-8Z',
  ],
  [
    THEME_COLORS.PURPLE_7,
    'M60 24l3 9-6 2-3-9ZM150 6l9 2-1 6-9-2ZM290 76l2 9-7 1-2-9ZM18 124l8-4 3 6-8 4ZM276 176l9 3-2 6-9-3Z',
  ],
  [
    THEME_COLORS.GREEN_3,
    'M204 10l6 7-5 4-6-7ZM44 96l9 1-1 7-9-1ZM318 44l-6 7-5-4 6-7ZM300 152l4 8-6 3-4-8ZM80 196l9-1 1 6-9 1Z',
  ],
  [
    THEME_COLORS.EXAM_EVENT_MARK,
    'M120 32l7 6-4 5-7-6ZM240 22l9-2 1 6-9 2ZM12 82l6 7-5 4-6-7ZM322 90l-4 8-6-3 4-8ZM252 198l7 6-4 5-7-6Z',
  ],
] as const

/** Plays once, behind the other content of its container. */
export const Confetti = () => (
  <AnimatedView motion="burst" style={styles.confetti}>
    <Svg width={327} height={216} viewBox="0 0 327 216" fill="none">
      {SCRAPS.map(([color, d]) => (
        <Path key={color} d={d} fill={color} />
      ))}
    </Svg>
  </AnimatedView>
)

const styles = StyleSheet.create({confetti: {position: 'absolute', top: 0, alignSelf: 'center'}})
