import {BottomBrochureModal} from './kit/BottomBrochureModal'
import {DownloadBrochureIcon} from './kit/DownloadBrochureIcon'
import type {useCollegeShortlist} from './useCollegeShortlist'

type Shortlist = ReturnType<typeof useCollegeShortlist>

/** Says what became of the last change of a shortlist. */
export const ShortlistNotice = ({notice, hideNotice}: Pick<Shortlist, 'notice' | 'hideNotice'>) => (
  <BottomBrochureModal
    message={notice.message}
    icon={notice.isGood && <DownloadBrochureIcon />}
    brochurePopUp={notice.isShown}
    setBrochurePopUp={hideNotice}
  />
)
