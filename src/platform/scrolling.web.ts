import {InteractionManager} from 'react-native'

// Lists render new rows in idle callbacks. After a scroll, Chromium expects another touch and runs none for up to two
// seconds, so a fast scroll would end among empty rows. With a deadline (in milliseconds per task), React Native uses
// timers instead.
InteractionManager.setDeadline(8)

const isSideways = (element: Element) =>
  element.scrollWidth > element.clientWidth && /auto|scroll/.test(getComputedStyle(element).overflowX)

/** The distance, in pixels, from which a click with the mouse is a drag. */
const MIN_DRAG = 5

// Lets a mouse scroll sideways by dragging. Fingers and touchpads can do that anyway.
addEventListener('mousedown', down => {
  let strip = down.target as Element | null
  while (strip && !isSideways(strip)) strip = strip.parentElement
  if (!strip || down.button !== 0) return

  const scroller = strip as HTMLElement
  const start = scroller.scrollLeft
  let isDragged = false
  const dragging = new AbortController()
  const {signal} = dragging
  const end = () => {
    dragging.abort()
    scroller.style.scrollSnapType = ''
  }
  const move = ({buttons, clientX}: MouseEvent) => {
    // The button was released outside the window.
    if (buttons === 0) return end()
    if (Math.abs(clientX - down.clientX) >= MIN_DRAG) isDragged = true
    if (!isDragged) return
    scroller.style.scrollSnapType = 'none'
    scroller.scrollLeft = start - (clientX - down.clientX)
  }
  const release = () => {
    end()
    if (!isDragged) return
    // Ignores the click that ends the drag. The next press ends this as well, since a busy browser may handle it before
    // the timer.
    const clicked = new AbortController()
    const meanwhile = {capture: true, signal: clicked.signal}
    addEventListener('click', event => event.stopPropagation(), meanwhile)
    addEventListener('mousedown', () => clicked.abort(), meanwhile)
    setTimeout(() => clicked.abort())
  }
  addEventListener('mousemove', move, {signal})
  addEventListener('mouseup', release, {signal})
  // Otherwise the browser would drag a picture or select text.
  for (const type of ['dragstart', 'selectstart'])
    addEventListener(type, event => event.preventDefault(), {signal})
})
