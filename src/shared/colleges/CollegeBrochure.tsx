import {useState} from 'react'
import {BROCHURE_SENT, DownloadBrochureCta} from '#/ui/DownloadBrochureCta'
import {showNotice} from '#/ui/notices'
import {Sheet} from '#/ui/Sheet'
import {type Course, DownloadBrochureScreen} from './DownloadBrochureScreen'
import type {CollegeTuple} from './records'

/** The button for a college's brochure, with the sheet in which the student chooses a course. */
export function CollegeBrochure({college}: {college: CollegeTuple}) {
  /**
   * What the sheet was opened for: a reload of the list may give the card to another college meanwhile. Undefined until
   * the first press, since most cards never need their sheet, and needn't mount it.
   */
  const [wanted, setWanted] = useState<{college: CollegeTuple; course?: Course}>()
  const [isOpen, setOpen] = useState(false)

  const open = () => {
    setWanted({college})
    setOpen(true)
  }
  const finish = () => {
    setOpen(false)
    showNotice(BROCHURE_SENT)
  }

  return (
    <>
      <DownloadBrochureCta of={college.displayName} onClick={open} isActive />
      {wanted && (
        <Sheet
          visible={isOpen}
          onClose={() => setOpen(false)}
          title="Choose a course"
          height="92%"
          backdropOpacity={0.2}
        >
          <DownloadBrochureScreen
            {...wanted}
            onChoose={course => setWanted({...wanted, course})}
            onSent={finish}
          />
        </Sheet>
      )}
    </>
  )
}
