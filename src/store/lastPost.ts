import {useIsFocused} from '@react-navigation/native'
import {useState} from 'react'
import {useDraft, useSending} from './drafts'
import type {Outcome} from './requests'
import {type ScreenRequest, useRequest} from './useRequest'

interface Options<Post> {
  /** The name of the form's draft, as for `useSubmission`. */
  form: string
  /** Looks for what a post has created or changed, and returns nothing if it hasn't arrived. */
  find: (post: Post) => Promise<Outcome<unknown>>
  /** Empties the form if it still holds what was posted, since the server has it. */
  onArrived: (post: Post) => void
}

/**
 * For posts that must not arrive twice. Without an answer, one may have arrived, so the form remembers it on the device:
 *
 *   // A retry from the same open form first looks for what the last try has created.
 *   const found = lastPost.lastTry && (await findQuestion(lastPost.lastTry))
 *   if (found) …
 *   lastPost.remember(post)
 *   const answer = await dispatch(postQuestion(post))
 *   if (answer.done) lastPost.forget()
 *
 * A form that is opened later looks by itself. Until it knows, it shows `search` (see ui/Loaded.tsx) in place of its
 * fields: the student can't see whether the old text is a new entry or one that exists already.
 */
export function useLastPost<Post extends object>({form, find, onArrived}: Options<Post>) {
  const name = `${form}, posted`
  const [post, setPost] = useDraft<Post | undefined>(name, undefined)
  const [sentHere, setSentHere] = useState<Post>()
  const [isSending] = useSending(form)
  const isUnknown = useIsFocused() && !!post && post !== sentHere && !isSending

  const look: ScreenRequest<Post, unknown> = post => async (_, getState) => {
    const found = await find(post)
    // Stale if the form was closed and opened again meanwhile: the student may have typed something new.
    if (!found.done || getState().drafts.forms[name] !== post) return found
    if (found.data) onArrived(post)
    setPost()
    return found
  }
  const {status, reload} = useRequest(look, isUnknown && post)

  return {
    /** The last post of this open form, if it wasn't accepted. */
    lastTry: post === sentHere ? post : undefined,
    remember(post: Post) {
      setSentHere(post)
      setPost(post)
    },
    forget: () => setPost(),
    /** The search for a post from before this form was opened. */
    search: {status: isUnknown ? status : ('ready' as const), reload},
  }
}
