import {DownloadBrochureIcon} from '#/ui/DownloadBrochureIcon'
import {BottomBrochureModal} from './kit/BottomBrochureModal'
import {BottomFlashBar} from './kit/BottomFlashBar'
import type {useCollegeShortlist} from './useCollegeShortlist'

type Shortlist = ReturnType<typeof useCollegeShortlist>

/** Says what became of the last change of a shortlist. */
export const ShortlistNotice = ({notice, hideNotice}: Pick<Shortlist, 'notice' | 'hideNotice'>) =>
  notice.isGood ? (
    <BottomBrochureModal
      message={notice.message}
      icon={<DownloadBrochureIcon />}
      brochurePopUp={notice.isShown}
      setBrochurePopUp={hideNotice}
    />
  ) : (
    <BottomFlashBar text={notice.message} bottomFlashBar={notice.isShown} setBottomFlashBar={hideNotice} />
  )
