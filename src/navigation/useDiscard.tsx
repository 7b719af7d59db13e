/*
 * Gives a form a single way out. The phone's back button and the returned `leave` take the same
 * path: an unfilled form goes back at once, a filled one opens the sheet. Its button closes the
 * sheet, runs `onDiscard` and only then goes back. The caller has to render `discardSheet`, or a
 * filled form can't be left.
 */
import {useNavigation} from '@react-navigation/native'
import {useState} from 'react'
import {useBackButton} from '#/navigation/useBackButton'
import {ConfirmationBottomModal, type ConfirmationWords} from '#/ui/ConfirmationBottomModal'
import {useNoSwipeBack} from './useNoSwipeBack'

const WORDS: ConfirmationWords = {
  heading: 'Discard changes',
  content: 'Are you sure you want to discard the changes?',
}

/** Leaves a form. If anything was entered, the student has to confirm that first. */
export function useDiscard(isFilled: boolean, words = WORDS, onDiscard?: () => void) {
  const navigation = useNavigation()
  const [isAsking, setAsking] = useState(false)
  const leave = () => (isFilled ? setAsking(true) : navigation.goBack())
  useBackButton(leave)
  useNoSwipeBack(isFilled)

  return {
    leave,
    // Asks even if `isFilled` is false, unlike `leave`.
    discard: () => setAsking(true),
    discardSheet: (
      <ConfirmationBottomModal
        modalOpen={isAsking}
        setModalOpen={setAsking}
        {...words}
        onButtonPress={() => {
          setAsking(false)
          onDiscard?.()
          navigation.goBack()
        }}
      />
    ),
  }
}
