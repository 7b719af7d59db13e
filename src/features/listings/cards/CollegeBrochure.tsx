import {useState} from 'react'
import {BottomBrochureModal} from '#/features/listings/kit/BottomBrochureModal'
import {DownloadBrochureIcon} from '#/features/listings/kit/DownloadBrochureIcon'
import {useAppDispatch} from '#/store/hooks'
import {Sheet} from '#/ui/Sheet'
import {DownloadBrochureCta} from './DownloadBrochureCta'
import {askForCourses, DownloadBrochureScreen} from './DownloadBrochureScreen'
import type {CollegeTuple} from './records'

export const BROCHURE_SENT = 'Brochure Downloaded and sent to the registered Email ID'

interface CollegeBrochureProps {
  college: CollegeTuple
  onSent?: () => void
}

/** The way to a college's brochure: its button, the choice of a course, and the word that it was sent. */
export function CollegeBrochure({college, onSent}: CollegeBrochureProps) {
  const dispatch = useAppDispatch()
  // Most cards never show their sheet or notice, and so never have one.
  const [isOpen, setOpen] = useState<boolean>()
  const [isNoticed, setNoticed] = useState<boolean>()

  const open = () => {
    void dispatch(askForCourses(college.college_id))
    setOpen(true)
  }
  const confirm = () => {
    setOpen(false)
    onSent?.()
    setNoticed(true)
  }

  return (
    <>
      <DownloadBrochureCta onClick={open} isActive />
      {isOpen !== undefined && (
        <Sheet
          visible={isOpen}
          onClose={() => setOpen(false)}
          title="Choose a course"
          height="92%"
          backdropOpacity={0.2}
        >
          <DownloadBrochureScreen college={college} onSubmit={confirm} />
        </Sheet>
      )}
      {isNoticed !== undefined && (
        <BottomBrochureModal
          message={BROCHURE_SENT}
          icon={<DownloadBrochureIcon />}
          brochurePopUp={isNoticed}
          setBrochurePopUp={setNoticed}
        />
      )}
    </>
  )
}
