import {useFocusEffect, useNavigation} from '@react-navigation/native'
import {useCallback, useEffect, useState} from 'react'
import {keyValueStore} from '#/platform/keyValueStore'
import {quietly} from '#/platform/quietly'
import {useAppDispatch} from '#/store/hooks'
import {checkProfile} from './checkProfile'
import {getIdp, type Invitation} from './idp'

/** Stays when a student signs out: the tour is for whoever is new to the app. */
const TOUR_SEEN = 'isCoachMarkShown'
/** Students come to see the page. Whatever else there is may wait. */
const SETTLE_MS = 3000

/**
 * What comes up by itself while the page is in front: on the first visit ever a tour and then an invitation to a
 * questionnaire; on later ones a look at what the profile lacks, and then the invitation. Whoever goes on to another
 * screen is left alone, and asked the next time.
 */
export function useVisit() {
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
      const comeUp = async () => {
        const profile = tour === 'seen' ? await checkProfile(dispatch) : {isComplete: true as const}
        if (!isHere || !profile) return
        if (!profile.isComplete) return profile.openForm(navigation)
        const found = await getIdp()
        if (isHere) setInvitation(found)
      }
      const timer = setTimeout(() => quietly(comeUp), SETTLE_MS)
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
    /** The tour goes also when that can't be remembered. */
    endTour() {
      setTour('justSeen')
      void quietly(() => keyValueStore.setItem(TOUR_SEEN, 'true'))
    },
    invitation,
    closeInvitation: () => setInvitation(undefined),
  }
}
