/** An animation as a table of keyframes. */
interface MotionTable {
  duration: number
  /** Without it, the animation loops. */
  once?: true
  /** The times of the keyframes, from 0 to 1. Each list below has one value for each of them. */
  at: number[]
  opacity?: number[]
  translateX?: number[]
  translateY?: number[]
  rotate?: string[]
  scale?: number[]
}

/** The duration of the splash's opening and closing animations, in milliseconds. */
const SPLASH_ARRIVING = 2200
export const SPLASH_LEAVING = 800
const splashAt = (...times: number[]) => [...times, SPLASH_ARRIVING].map(time => time / SPLASH_ARRIVING)

const MOTIONS = {
  /** For skeletons. */
  breathe: {duration: 1400, at: [0, 0.5, 1], opacity: [1, 0.45, 1]},
  /** Fades in, slowly at first. */
  appear: {duration: 500, once: true, at: [0, 0.25, 0.5, 0.75, 1], opacity: [0, 0.07, 0.27, 0.58, 1]},
  /** Slower versions of `appear`, for celebrations. The second starts half-transparent. */
  shine: {duration: 1000, once: true, at: [0, 0.25, 0.5, 0.75, 1], opacity: [0, 0.07, 0.27, 0.58, 1]},
  emerge: {duration: 1000, once: true, at: [0, 0.25, 0.5, 0.75, 1], opacity: [0.2, 0.26, 0.42, 0.66, 1]},
  /** For confetti, which flies apart and sinks a little. */
  burst: {
    duration: 1800,
    once: true,
    at: [0, 0.15, 0.35, 1],
    opacity: [0, 1, 1, 1],
    scale: [0.2, 0.8, 1, 1.05],
    translateY: [40, 0, 0, 16],
  },
  turn: {duration: 1200, at: [0, 1], rotate: ['0deg', '360deg']},
  /** A quarter turn, after which a four-pointed star looks the same, and a pause. */
  twinkle: {
    duration: 1200,
    at: [0, 0.25, 0.5, 1],
    rotate: ['0deg', '45deg', '90deg', '90deg'],
    scale: [1, 0.7, 1, 1],
  },
  /** Moves to the right and grows. */
  pass: {duration: 1500, at: [0, 1], translateX: [-100, 250], scale: [0, 1]},
  float: {duration: 1800, at: [0, 0.5, 1], translateY: [0, -6, 0]},
  /** The logo drops in and bounces. */
  splashLogo: {
    duration: SPLASH_ARRIVING,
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
  /** The cover over the splash's line of text slides away, and later back, with easing. */
  splashCover: {
    duration: SPLASH_ARRIVING,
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
  /** Starts the animation at this time, in milliseconds, to continue that of a view that this one replaces. */
  age?: number
}
