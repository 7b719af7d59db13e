import {useState} from 'react'
import {ShortlistNotice} from '#/features/listings/ShortlistNotice'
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
  // Most cards never show their sheet, and so never have one.
  const [isOpen, setOpen] = useState<boolean>()
  const [outcome, setOutcome] = useState<'sent' | 'failed'>()

  const open = () => {
    void dispatch(askForCourses(college.college_id))
    setOpen(true)
  }
  const close = () => {
    setOpen(false)
    setOutcome(undefined)
  }
  const finish = (isSent: boolean) => {
    setOutcome(isSent ? 'sent' : 'failed')
    if (!isSent) return
    setOpen(false)
    onSent?.()
  }

  return (
    <>
      <DownloadBrochureCta onClick={open} isActive />
      {isOpen !== undefined && (
        <Sheet visible={isOpen} onClose={close} title="Choose a course" height="92%" backdropOpacity={0.2}>
          <DownloadBrochureScreen college={college} onSubmit={finish} />
        </Sheet>
      )}
      {/* An open sheet tells of a failure itself; a student who has closed it meanwhile must hear of it too. */}
      {outcome && !isOpen && (
        <ShortlistNotice
          notice={{
            message: outcome === 'sent' ? BROCHURE_SENT : 'Something went wrong',
            isGood: outcome === 'sent',
            isShown: true,
          }}
          hideNotice={() => setOutcome(undefined)}
        />
      )}
    </>
  )
}
