import {useFocusEffect, useNavigation} from '@react-navigation/native'
import {useCallback, useEffect, useState} from 'react'
import {keyValueStore} from '#/platform/keyValueStore'
import {quietly} from '#/platform/quietly'
import {useAppDispatch} from '#/store/hooks'
import {checkProfile} from './checkProfile'
import {getIdp, type Invitation} from './idp'

/** Survives a log-out, since the tour is for people who are new to the app. */
const TOUR_SEEN = 'isCoachMarkShown'
/** The delay before anything opens, so that the student sees the page first. */
const SETTLE_MS = 3000

/**
 * Decides what opens by itself on the home page. On the first visit, that is the tour, and then an invitation to a
 * questionnaire. On later visits, it is the form for an incomplete profile, or else the invitation. Leaving the page
 * cancels this until the next visit.
 */
export function useVisitPopups() {
  const navigation = useNavigation()
  const dispatch = useAppDispatch()
  const [tour, setTour] = useState<'due' | 'justSeen' | 'seen'>()
  const [invitation, setInvitation] = useState<Invitation>()

  useEffect(() => {
    keyValueStore.getItem(TOUR_SEEN).then(
      seen => setTour(seen ? 'seen' : 'due'),
      () => setTour('seen'),
    )
  }, [])

  useFocusEffect(
    useCallback(() => {
      if (tour !== 'seen' && tour !== 'justSeen') return
      let isHere = true
      const openNext = async () => {
        const profile = tour === 'seen' ? await checkProfile(dispatch) : {isComplete: true as const}
        if (!isHere || !profile) return
        if (!profile.isComplete) return profile.openForm(navigation)
        const found = await getIdp()
        if (isHere) setInvitation(found)
      }
      const timer = setTimeout(() => quietly(openNext), SETTLE_MS)
      return () => {
        isHere = false
        clearTimeout(timer)
        setInvitation(undefined)
        setTour('seen')
      }
    }, [tour, navigation, dispatch]),
  )

  return {
    isTourDue: tour === 'due',
    /** Closes the tour, even if that can't be stored. */
    endTour() {
      setTour('justSeen')
      void quietly(() => keyValueStore.setItem(TOUR_SEEN, 'true'))
    },
    invitation,
    closeInvitation: () => setInvitation(undefined),
  }
}
