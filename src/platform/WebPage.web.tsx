import {useEffect, useImperativeHandle, useRef, useState} from 'react'
import {type FrameHooks, fetchPage, type PageVisit, writePage} from './framedPage'
import type {WebPageProps} from './types'

/** A visit, and how many others have had its place in the history before. */
type Step = PageVisit & {turn: number}

/**
 * The browser's stand-in for a phone's web view. A page is fetched and written into a frame, so that scripts can stand
 * before the page's own, every way out of it can be judged, and a failure has its status. Each page gets a new frame,
 * which leaves the browser's back button to the app.
 */
export function WebPage({address, ref, ...props}: WebPageProps) {
  const [steps, setSteps] = useState<[Step, ...Step[]]>([{address, turn: 0}])
  const [step, ...before] = steps
  const [given, setGiven] = useState(address)
  if (given !== address) {
    setGiven(address)
    setSteps([{address, turn: 0}, ...steps])
  }

  useImperativeHandle(
    ref,
    () => ({
      goBack() {
        const [, previous, ...others] = steps
        if (previous) setSteps([previous, ...others])
        return !!previous
      },
    }),
    [steps],
  )

  return (
    <Frame
      key={`${steps.length}.${step.turn} ${step.address}`}
      {...props}
      visit={step}
      onGo={(visit, isReplacing) =>
        setSteps(isReplacing ? [{...visit, turn: step.turn + 1}, ...before] : [{...visit, turn: 0}, ...steps])
      }
    />
  )
}

function Frame({visit, ...hooks}: FrameHooks & {visit: PageVisit}) {
  const {onStage} = hooks
  const isEmpty = useRef(true)
  const [leaving] = useState(() => new AbortController())
  useEffect(() => () => leaving.abort(), [leaving])

  async function fill(frame: HTMLIFrameElement) {
    onStage('asked')
    try {
      const page = await fetchPage(visit, leaving.signal)
      onStage('coming')
      if (page) return writePage(frame.contentWindow as Window & typeof globalThis, page, hooks)
      frame.removeAttribute('srcdoc')
      frame.src = visit.address
    } catch {
      if (!leaving.signal.aborted) onStage('failed')
    }
  }

  return (
    <iframe
      title="Web page"
      // A frame's very first document tells nobody where its links lead.
      srcDoc="<!doctype html>"
      onLoad={({currentTarget}) => {
        if (!isEmpty.current) return onStage('there')
        isEmpty.current = false
        fill(currentTarget)
      }}
      style={{flex: 1, border: 0}}
    />
  )
}
