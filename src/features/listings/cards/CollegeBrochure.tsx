import {useState} from 'react'
import {showNotice, showProblem} from '#/ui/notices'
import {Sheet} from '#/ui/Sheet'
import {DownloadBrochureCta} from './DownloadBrochureCta'
import {DownloadBrochureScreen} from './DownloadBrochureScreen'
import type {CollegeTuple} from './records'

export const BROCHURE_SENT = 'Brochure Downloaded and sent to the registered Email ID'

/** The way to a college's brochure: its button, and the choice of a course. */
export function CollegeBrochure({college}: {college: CollegeTuple}) {
  // Most cards never show their sheet, and so never have one.
  const [isOpen, setOpen] = useState<boolean>()

  const finish = (isSent: boolean) => {
    // The open sheet says so itself; who has closed it meanwhile must hear of it too.
    if (!isSent) return showProblem()
    setOpen(false)
    showNotice(BROCHURE_SENT)
  }

  return (
    <>
      <DownloadBrochureCta onClick={() => setOpen(true)} isActive />
      {isOpen !== undefined && (
        <Sheet
          visible={isOpen}
          onClose={() => setOpen(false)}
          title="Choose a course"
          height="92%"
          backdropOpacity={0.2}
        >
          <DownloadBrochureScreen college={college} onSubmit={finish} />
        </Sheet>
      )}
    </>
  )
}
