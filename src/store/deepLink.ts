export const SET_DEEP_LINK_URL = 'SetDeepLinkUrl'
export const CLEAR_DEEP_LINK_URL = 'ClearDeepLinkUrl'

export const setDeepLinkUrl = (payload: string) => ({type: SET_DEEP_LINK_URL, payload})
export const clearDeepLinkUrl = () => ({type: CLEAR_DEEP_LINK_URL})

/** The one link that waits for the dashboard to open it; a later link takes its place. */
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
