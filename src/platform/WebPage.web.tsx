import {useEffect, useImperativeHandle, useRef, useState} from 'react'
import {type FrameHooks, fetchPage, type PageVisit, writePage} from './framedPage'
import type {WebPageProps} from './types'

/** An entry of the history, and how many entries it has replaced. */
type Step = PageVisit & {replaced: number}

/**
 * The browser's version of a web view. It fetches each page and writes it into a frame. That way our scripts run before
 * the page's own, `mayOpen` can decide on each navigation, and a failure has a status. Each page gets a new frame, so
 * that the browser's back button stays with the app.
 */
export function WebPage({address, ref, ...props}: WebPageProps) {
  const [steps, setSteps] = useState<[Step, ...Step[]]>([{address, replaced: 0}])
  const [step, ...before] = steps
  const [given, setGiven] = useState(address)
  if (given !== address) {
    setGiven(address)
    setSteps([{address, replaced: 0}, ...steps])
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
      key={`${steps.length}.${step.replaced} ${step.address}`}
      {...props}
      visit={step}
      onGo={(visit, isReplacing) =>
        setSteps(
          isReplacing
            ? [{...visit, replaced: step.replaced + 1}, ...before]
            : [{...visit, replaced: 0}, ...steps],
        )
      }
    />
  )
}

function Frame({visit, ...hooks}: FrameHooks & {visit: PageVisit}) {
  const {onStage} = hooks
  // A frame's initial document has no "navigate" events, so an empty one is loaded first. It isn't a `srcDoc`, since
  // Firefox and Safari would resolve the page's links by the app's address.
  const [emptyPage] = useState(() => URL.createObjectURL(new Blob(['<!doctype html>'], {type: 'text/html'})))
  const isEmpty = useRef(true)
  const [unmounted] = useState(() => new AbortController())
  useEffect(() => () => unmounted.abort(), [unmounted])

  async function fill(view: Window & typeof globalThis) {
    onStage('requested')
    try {
      const page = await fetchPage(visit, unmounted.signal)
      onStage('loading')
      if (page) return writePage(view, page, hooks)
      // Otherwise, the browser's back button would return to the empty page first.
      view.location.replace(visit.address)
    } catch {
      if (!unmounted.signal.aborted) onStage('failed')
    }
  }

  return (
    <iframe
      title="Web page"
      src={emptyPage}
      onLoad={({currentTarget}) => {
        if (!isEmpty.current) return onStage('loaded')
        isEmpty.current = false
        fill(currentTarget.contentWindow as Window & typeof globalThis)
      }}
      style={{flex: 1, border: 0}}
    />
  )
}
