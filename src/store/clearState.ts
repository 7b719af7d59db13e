export const CLEAR_STATE = 'CLEAR_STATE'

/** Returns the whole store to its start. Callers hand it CLEAR_STATE, which plays no part. */
export const clearState = (_type?: typeof CLEAR_STATE) => ({type: CLEAR_STATE})
