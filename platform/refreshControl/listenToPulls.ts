import { swallowClick } from '../mouseDrag/swallowClick'

/** Less is a touch, or the beginning of a swipe. */
const slack = 10
/** The list follows the hand at half its speed. */
const resistance = 0.5

type Point = { clientX: number; clientY: number }
type Pull = {
  /** In points, from the list's top */
  onPull: (distance: number) => void
  onRelease: (distance: number) => void
}

/** Follows a finger or a mouse that pulls a list down from its top. Gives what ends it. */
export function listenToPulls(list: HTMLElement, { onPull, onRelease }: Pull): () => void {
  const listening = new AbortController()
  const { signal } = listening
  let start: Point | undefined
  let distance = 0

  const begin = (point: Point | undefined) => {
    start = list.scrollTop <= 0 ? point : undefined
    distance = 0
  }
  const move = (event: Event, { clientX, clientY }: Point) => {
    if (!start) return
    const down = clientY - start.clientY
    if (distance === 0) {
      const across = Math.abs(clientX - start.clientX)
      if (Math.max(Math.abs(down), across) < slack) return
      if (down < across) {
        start = undefined
        return
      }
    }
    distance = Math.max(1, down * resistance)
    if (event.cancelable) event.preventDefault()
    onPull(distance)
  }
  const end = () => {
    if (start && distance > 0) onRelease(distance)
    start = undefined
  }

  const touched = (event: TouchEvent) => event.touches[0] as Touch
  list.addEventListener('touchstart', event => begin(touched(event)), { signal, passive: true })
  list.addEventListener('touchmove', event => move(event, touched(event)), {
    signal,
    passive: false,
  })
  list.addEventListener('touchend', end, { signal })
  list.addEventListener('touchcancel', end, { signal })

  const byMouse = (event: PointerEvent) => event.pointerType === 'mouse'
  list.addEventListener('pointerdown', event => byMouse(event) && begin(event), { signal })
  window.addEventListener('pointermove', event => byMouse(event) && move(event, event), { signal })
  window.addEventListener(
    'pointerup',
    event => {
      if (!byMouse(event)) return
      if (start && distance > 0) swallowClick()
      end()
    },
    { signal },
  )
  // The browser would select texts, or carry a picture away.
  for (const kind of ['selectstart', 'dragstart'])
    list.addEventListener(kind, event => start && event.preventDefault(), { signal })

  return () => listening.abort()
}
