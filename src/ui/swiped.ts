/** For what students swipe sideways. Else a browser takes the swipe for its own "back". */
export const swiped = {touchAction: 'pan-y'} as const
