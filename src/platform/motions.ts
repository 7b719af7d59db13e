/** How things move that keep moving. `at` gives the moments, from 0 to 1, of the values below it. */
interface MotionTable {
  duration: number
  at: number[]
  opacity?: number[]
  translateY?: number[]
  rotate?: string[]
  scale?: number[]
}

export const MOTIONS = {
  /** Something that is still to come. */
  breathe: {duration: 1400, at: [0, 0.5, 1], opacity: [1, 0.45, 1]},
  turn: {duration: 1200, at: [0, 1], rotate: ['0deg', '360deg']},
  /** A quarter turn, which brings a four-pointed star back to its form, and a rest. */
  twinkle: {
    duration: 1200,
    at: [0, 0.25, 0.5, 1],
    rotate: ['0deg', '45deg', '90deg', '90deg'],
    scale: [1, 0.7, 1, 1],
  },
  float: {duration: 1800, at: [0, 0.5, 1], translateY: [0, -6, 0]},
} satisfies Record<string, MotionTable>

export type Motion = keyof typeof MOTIONS
export const motionTable = (motion: Motion): MotionTable => MOTIONS[motion]
