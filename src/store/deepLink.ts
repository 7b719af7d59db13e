export const SET_DEEP_LINK_URL = 'SetDeepLinkUrl'
export const CLEAR_DEEP_LINK_URL = 'ClearDeepLinkUrl'

export const setDeepLinkUrl = (payload: string) => ({type: SET_DEEP_LINK_URL, payload})
export const clearDeepLinkUrl = () => ({type: CLEAR_DEEP_LINK_URL})

/** The pending deep link, which the home page opens. A later link replaces it. */
interface DeepLinkState {
  appLinkUrl: string | null
}

export function deepLikUrlReducer(
  state: DeepLinkState = {appLinkUrl: null},
  action: {type: string; payload?: unknown},
): DeepLinkState {
  switch (action.type) {
    case SET_DEEP_LINK_URL:
      return {...state, appLinkUrl: typeof action.payload === 'string' ? action.payload : null}
    case CLEAR_DEEP_LINK_URL:
      return {...state, appLinkUrl: null}
    default:
      return state
  }
}
