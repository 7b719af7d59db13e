import {getDocument, type PDFDocumentProxy, PDFWorker} from 'pdfjs-dist/legacy/build/pdf.mjs'
import {useEffect, useEffectEvent, useRef, useState} from 'react'
import type {PagedDocumentProps} from './types'

/** Outlives each document. Otherwise the next one would get the answers to one that was closed while it loaded. */
const worker = PDFWorker.create({
  port: new Worker(new URL('pdfjs-dist/legacy/build/pdf.worker.mjs', location.href)),
})

export function PagedDocument({address, onProgress, onCount, onPage, onFail}: PagedDocumentProps) {
  const [document, setDocument] = useState<PDFDocumentProxy>()
  const [current, setCurrent] = useState(1)
  const progressed = useEffectEvent(onProgress)
  const failed = useEffectEvent(onFail)
  const opened = useEffectEvent((document: PDFDocumentProxy) => {
    setDocument(document)
    onCount(document.numPages)
    onPage(current)
  })

  useEffect(() => {
    const loading = getDocument({url: address, worker})
    loading.onProgress = ({loaded, total}: {loaded: number; total: number}) => progressed(loaded, total)
    loading.promise.then(opened, () => loading.destroyed || failed())
    return () => {
      loading.destroy()
    }
  }, [address])

  const numbers = Array.from({length: document?.numPages ?? 0}, (_, index) => index + 1)
  return (
    <div
      // biome-ignore lint/a11y/noNoninteractiveTabindex: in Firefox, a click on a page lets keys scroll only with it
      tabIndex={0}
      style={{flex: 1, outline: 0, overflowY: 'auto', scrollSnapType: 'y mandatory', background: '#eee'}}
      onScroll={({currentTarget: {scrollTop, clientHeight}}) => {
        const page = Math.round(scrollTop / clientHeight) + 1
        if (page === current) return
        setCurrent(page)
        onPage(page)
      }}
    >
      {numbers.map(number => (
        <div key={number} style={PAGE}>
          {/* Renders only the pages near the current one: each takes megabytes, and a book has hundreds. */}
          {document && Math.abs(number - current) < 2 && <Page document={document} number={number} />}
        </div>
      ))}
    </div>
  )
}

const PAGE: React.CSSProperties = {
  height: '100%',
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  scrollSnapAlign: 'start',
}

/** Renders a page as large as its parent allows. */
function Page({document, number}: {document: PDFDocumentProxy; number: number}) {
  const canvas = useRef<HTMLCanvasElement>(null)

  useEffect(() => {
    let isWanted = true
    let stop = () => {}
    const drawn = document.getPage(number).then(page => {
      const parent = canvas.current?.parentElement
      if (!isWanted || !canvas.current || !parent) return
      const {width, height} = page.getViewport({scale: 1})
      const scale = Math.min(parent.clientWidth / width, parent.clientHeight / height)
      const viewport = page.getViewport({scale: scale * devicePixelRatio})
      canvas.current.width = viewport.width
      canvas.current.height = viewport.height
      canvas.current.style.width = `${width * scale}px`
      const drawing = page.render({canvas: canvas.current, viewport})
      stop = () => drawing.cancel()
      return drawing.promise
    })
    // Both reject when the document is closed meanwhile.
    drawn.catch(() => {})
    return () => {
      isWanted = false
      stop()
    }
  }, [document, number])

  return <canvas ref={canvas} role="img" aria-label={`Page ${number}`} />
}
