export const CLEAR_STATE = 'CLEAR_STATE'

/** Resets the whole store. Callers pass CLEAR_STATE, which is ignored. */
export const clearState = (_type?: typeof CLEAR_STATE) => ({type: CLEAR_STATE})
