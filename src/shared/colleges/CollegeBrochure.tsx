import {useState} from 'react'
import {BROCHURE_SENT, DownloadBrochureCta} from '#/ui/DownloadBrochureCta'
import {showNotice} from '#/ui/notices'
import {Sheet} from '#/ui/Sheet'
import {DownloadBrochureScreen} from './DownloadBrochureScreen'
import type {CollegeTuple} from './records'

/** The way to a college's brochure: its button, and the choice of a course. */
export function CollegeBrochure({college}: {college: CollegeTuple}) {
  // Most cards never show their sheet, and so never have one.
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
