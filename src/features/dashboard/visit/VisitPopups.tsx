import {useIsFocused, useNavigation} from '@react-navigation/native'
import type {RefObject} from 'react'
import type {View} from 'react-native'
import {useDiscover} from '../useDiscover'
import {DiscoverOnboardScreen} from './DiscoverOnboardScreen'
import {IdpHalfScreenPopup} from './IdpHalfScreenPopup'
import {navigateToIdp} from './idp'
import {useVisitPopups} from './useVisitPopups'

interface VisitPopupsProps {
  editRef: RefObject<View | null>
  askRef: RefObject<View | null>
}

/** The tour and the invitation to a questionnaire, which open by themselves over the home page. */
export function VisitPopups({editRef, askRef}: VisitPopupsProps) {
  const navigation = useNavigation()
  const isFocused = useIsFocused()
  const {isTourDue, endTour, invitation, closeInvitation} = useVisitPopups()
  const isBuilding = useDiscover(page => page.isBuilding)
  // The tour waits for the blocks that it explains.
  const isReady = useDiscover(
    ({isBuilding, blocks}) => !isBuilding && !!blocks.links.content && !!blocks.introData.content?.heading,
  )

  return (
    <>
      {isTourDue && isReady && isFocused && (
        <DiscoverOnboardScreen editRef={editRef} askRef={askRef} onEnd={endTour} />
      )}
      <IdpHalfScreenPopup
        invitation={isBuilding ? undefined : invitation}
        onClose={closeInvitation}
        onStart={kind => {
          closeInvitation()
          navigateToIdp(kind, navigation)
        }}
      />
    </>
  )
}
