import {useStudent} from '#/core/useStudent'
import {type ScreenRequest, useRequest} from '#/store/useRequest'

let change: Promise<unknown> = Promise.resolve()

/** Runs one change of the profile after the other. */
export function changeProfile<Result>(work: () => Promise<Result>) {
  const running = change.then(work)
  change = running.catch(() => {})
  return running
}

/**
 * A section of the student's own profile, read whenever its page comes to the front.
 *
 * It waits for a change that is under way, since a form can be left while it is being saved. Read before, the section
 * would lack the change; worse, the server would take it for a new entry (see `useEntry`).
 */
export function useSection<Data>(request: ScreenRequest<{user_id?: number}, Data>) {
  const user_id = useStudent()?.id
  const afterChange: typeof request = {
    alone: query => async (dispatch, getState) => {
      await change
      return request.alone(query)(dispatch, getState)
    },
  }
  return useRequest(afterChange, user_id ? {user_id} : undefined, {onFocus: true})
}
