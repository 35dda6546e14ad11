import type { DragByMouse } from './contract'
import { swallowClick } from './swallowClick'

export { swallowClick }

/** Less is a click, or the beginning of a vertical scroll. */
const threshold = 10
/** A short flick turns the page as well. */
const flick = 0.35

const canScroll = (element: Element) =>
  element.scrollWidth > element.clientWidth && getComputedStyle(element).overflowX === 'auto'

function scrollerAround(target: EventTarget | null) {
  for (let at = target as Element | null; at instanceof HTMLElement; at = at.parentElement)
    if (canScroll(at)) return at
  return undefined
}

let isOn = false

export const dragByMouse: DragByMouse = () => {
  if (isOn) return
  isOn = true
  document.addEventListener('pointerdown', event => {
    const scroller = event.pointerType === 'mouse' && scrollerAround(event.target)
    if (scroller) follow(scroller, event.clientX)
  })
}

function follow(scroller: HTMLElement, startX: number) {
  const startLeft = scroller.scrollLeft
  const isPaged = getComputedStyle(scroller).scrollSnapType !== 'none'
  const following = new AbortController()
  const { signal } = following
  let distance = 0

  const move = ({ clientX }: PointerEvent) => {
    if (distance === 0 && Math.abs(startX - clientX) < threshold) return
    distance = startX - clientX
    // Snapping would pull the page back from under the mouse.
    scroller.style.scrollSnapType = 'none'
    scroller.scrollLeft = startLeft + distance
  }
  const release = () => {
    following.abort()
    if (distance === 0) return
    swallowClick()
    if (isPaged) settle(scroller, distance)
  }
  window.addEventListener('pointermove', move, { signal })
  window.addEventListener('pointerup', release, { signal })
  window.addEventListener('pointercancel', release, { signal })
  // The browser would select texts, or carry a picture away.
  window.addEventListener('selectstart', event => event.preventDefault(), { signal })
  window.addEventListener('dragstart', event => event.preventDefault(), { signal })
}

function settle(scroller: HTMLElement, distance: number) {
  const page = scroller.scrollLeft / scroller.clientWidth + flick * Math.sign(distance)
  const left = Math.round(page) * scroller.clientWidth
  scroller.addEventListener('scrollend', () => scroller.style.removeProperty('scroll-snap-type'), {
    once: true,
  })
  // Not `scrollTo`: lists have a method of that name in place of the browser's.
  scroller.scrollBy({ left: left - scroller.scrollLeft, behavior: 'smooth' })
}
