/** For content with horizontal swipes, so that browsers don't take them for their own "back". */
export const swiped = {touchAction: 'pan-y'} as const
