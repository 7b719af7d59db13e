import {useState} from 'react'
import {BROCHURE_SENT, DownloadBrochureCta} from '#/ui/DownloadBrochureCta'
import {showNotice} from '#/ui/notices'
import {Sheet} from '#/ui/Sheet'
import {DownloadBrochureScreen} from './DownloadBrochureScreen'
import type {CollegeTuple} from './records'

/** The button for a college's brochure, with the sheet in which the student chooses a course. */
export function CollegeBrochure({college}: {college: CollegeTuple}) {
  // Undefined until the first press: most cards never need their sheet, and needn't mount it.
  const [isOpen, setOpen] = useState<boolean>()

  const finish = () => {
    setOpen(false)
    showNotice(BROCHURE_SENT)
  }

  return (
    <>
      <DownloadBrochureCta of={college.displayName} onClick={() => setOpen(true)} isActive />
      {isOpen !== undefined && (
        <Sheet
          visible={isOpen}
          onClose={() => setOpen(false)}
          title="Choose a course"
          height="92%"
          backdropOpacity={0.2}
        >
          <DownloadBrochureScreen college={college} onSent={finish} />
        </Sheet>
      )}
    </>
  )
}
