import {InteractionManager} from 'react-native'

// Lists draw what has come into view when the browser is idle. After a scroll Chromium expects the next touch and
// calls nothing idle for up to two seconds, in which a fast scroll would end among empty rows. With a deadline, in
// milliseconds for each turn, timers do the work.
InteractionManager.setDeadline(8)

const isSideways = (element: Element) =>
  element.scrollWidth > element.clientWidth && /auto|scroll/.test(getComputedStyle(element).overflowX)

/** Less is a click by a hand that isn't quite still. */
const DRAG = 5

// A finger moves what lies sideways, and so does a touchpad. A mouse has nothing for that but to drag it.
addEventListener('mousedown', down => {
  let strip = down.target as Element | null
  while (strip && !isSideways(strip)) strip = strip.parentElement
  if (!strip || down.button !== 0) return

  const moved = strip as HTMLElement
  const start = moved.scrollLeft
  let isDragged = false
  const dragging = new AbortController()
  const {signal} = dragging
  const end = () => {
    dragging.abort()
    moved.style.scrollSnapType = ''
  }
  const move = ({buttons, clientX}: MouseEvent) => {
    // It was let go outside the window.
    if (buttons === 0) return end()
    if (Math.abs(clientX - down.clientX) >= DRAG) isDragged = true
    if (!isDragged) return
    moved.style.scrollSnapType = 'none'
    moved.scrollLeft = start - (clientX - down.clientX)
  }
  const release = () => {
    end()
    if (!isDragged) return
    // What lies under the mouse now was not pressed. A busy browser may deal with the next press before any timer.
    const clicked = new AbortController()
    const meanwhile = {capture: true, signal: clicked.signal}
    addEventListener('click', event => event.stopPropagation(), meanwhile)
    addEventListener('mousedown', () => clicked.abort(), meanwhile)
    setTimeout(() => clicked.abort())
  }
  addEventListener('mousemove', move, {signal})
  addEventListener('mouseup', release, {signal})
  // Else the browser would drag a picture, or select the texts on the way.
  for (const type of ['dragstart', 'selectstart'])
    addEventListener(type, event => event.preventDefault(), {signal})
})
