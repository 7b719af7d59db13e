/** How things move. `at` gives the moments, from 0 to 1, of the values below it. */
interface MotionTable {
  duration: number
  /** Moves that don't name it begin anew when they have ended. */
  once?: true
  at: number[]
  opacity?: number[]
  translateX?: number[]
  translateY?: number[]
  rotate?: string[]
  scale?: number[]
}

/** How long the splash takes to arrive, and to leave, in milliseconds. */
const ARRIVING = 2200
export const SPLASH_LEAVING = 800
const splashAt = (...moments: number[]) => [...moments, ARRIVING].map(moment => moment / ARRIVING)

const MOTIONS = {
  /** Something that is still to come. */
  breathe: {duration: 1400, at: [0, 0.5, 1], opacity: [1, 0.45, 1]},
  /** Comes into view, slowly at first. */
  appear: {duration: 500, once: true, at: [0, 0.25, 0.5, 0.75, 1], opacity: [0, 0.07, 0.27, 0.58, 1]},
  /** The same for what celebrates, which takes its time. The second is there from the start, if only faintly. */
  shine: {duration: 1000, once: true, at: [0, 0.25, 0.5, 0.75, 1], opacity: [0, 0.07, 0.27, 0.58, 1]},
  emerge: {duration: 1000, once: true, at: [0, 0.25, 0.5, 0.75, 1], opacity: [0.2, 0.26, 0.42, 0.66, 1]},
  /** Flies apart and sinks a little. */
  burst: {
    duration: 1800,
    once: true,
    at: [0, 0.15, 0.35, 1],
    opacity: [0, 1, 1, 1],
    scale: [0.2, 0.8, 1, 1.05],
    translateY: [40, 0, 0, 16],
  },
  turn: {duration: 1200, at: [0, 1], rotate: ['0deg', '360deg']},
  /** A quarter turn, which brings a four-pointed star back to its form, and a rest. */
  twinkle: {
    duration: 1200,
    at: [0, 0.25, 0.5, 1],
    rotate: ['0deg', '45deg', '90deg', '90deg'],
    scale: [1, 0.7, 1, 1],
  },
  /** Runs along a line, and grows on its way. */
  pass: {duration: 1500, at: [0, 1], translateX: [-100, 250], scale: [0, 1]},
  float: {duration: 1800, at: [0, 0.5, 1], translateY: [0, -6, 0]},
  /** The logo drops in and bounces. */
  splashLogo: {
    duration: ARRIVING,
    once: true,
    at: splashAt(0, 200, 830, 1110, 1390),
    translateY: [-100, -100, 0, -10, 0, 0],
  },
  splashLogoLeaves: {
    duration: SPLASH_LEAVING,
    once: true,
    at: [0, 0.2, 0.45, 1],
    opacity: [1, 1, 1, 0],
    translateY: [0, -10, -12, 100],
  },
  /** Off the line and back over it, gently at both ends of the way. */
  splashCover: {
    duration: ARRIVING,
    once: true,
    at: splashAt(0, 1200, 1400, 1600, 1800, 2000),
    translateX: [0, 0, -18, -68, -132, -182, -200],
  },
  splashCoverReturns: {
    duration: SPLASH_LEAVING,
    once: true,
    at: [0, 0.2, 0.4, 0.6, 0.8, 1],
    translateX: [-200, -182, -132, -68, -18, 0],
  },
} satisfies Record<string, MotionTable>

export type Motion = keyof typeof MOTIONS
export const motionTable = (motion: Motion): MotionTable => MOTIONS[motion]

export interface AnimatedViewProps {
  motion: Motion
  /** How many milliseconds ago a motion has begun that another view takes over. */
  age?: number
}
