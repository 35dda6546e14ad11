// The native half of `react-native-gesture-handler`, as far as taps and drags by one finger go
import type { Animations } from './animations.ts'
import type { View, Views } from './views.ts'

type Config = Record<string, number | boolean | undefined>
type Handler = { type: string; config: Config }
type Point = { x: number; y: number }

/**
 * The library's own numbers for its states, which go out with the events.
 */
const state = { none: 0, failed: 1, began: 2, active: 4, ended: 5 }
/** A drag without limits of its own begins after so many points. */
const leastWay = 10

export function createGestures(views: Views, animations: Animations) {
  const handlers = new Map<number, Handler>()

  // Goes from the innermost view outwards, so the first one found is nearest to the finger. A tag
  // without a handler, of another type or switched off is passed over; a config that does not
  // mention `enabled` counts as on.
  const handlersOf = (path: View[], type: string) =>
    path
      .toReversed()
      .filter(({ name }) => name === 'RNGestureHandlerDetector')
      .flatMap(detector =>
        (detector.props.handlerTags as number[]).flatMap(tag => {
          const handler = handlers.get(tag)
          const isMeant = handler?.type === type && handler.config.enabled !== false
          return isMeant ? [{ detector, tag, config: handler.config }] : []
        }),
      )
  type Found = ReturnType<typeof handlersOf>[number]

  function tell({ detector, tag, config }: Found, event: 'Event' | 'StateChange', detail: object) {
    const told = { handlerTag: tag, ...detail }
    // Worklets are found by the detector's tag; without them the detector gets an ordinary view
    // event.
    if (config.dispatchesReanimatedEvents)
      animations.tell(detector.tag, `onGestureHandlerReanimated${event}`, told)
    else views.send(detector, `topGestureHandler${event}`, told)
  }
  // Each neighbouring pair becomes one change: 0, 2, 4, 5 is told as 0 to 2, 2 to 4 and 4 to 5.
  function follow(handler: Found, states: number[], handlerData: object) {
    for (const [index, oldState] of states.slice(0, -1).entries())
      tell(handler, 'StateChange', { oldState, state: states[index + 1], handlerData })
  }

  // `x` and `y` count from the corner `within`: a finger at (110, 220) within (100, 200) is at
  // (10, 20).
  const finger = ({ x, y }: Point, within: Point) => ({
    x: x - within.x,
    y: y - within.y,
    absoluteX: x,
    absoluteY: y,
    numberOfPointers: 1,
    pointerType: 0,
  })

  /** Whether a drag gets that far out of the limits `name` has, such as "activeOffset" */
  const isBeyond = (config: Config, name: string, { x, y }: Point) =>
    x < Number(config[`${name}XStart`] ?? Number.NEGATIVE_INFINITY) ||
    x > Number(config[`${name}XEnd`] ?? Number.POSITIVE_INFINITY) ||
    y < Number(config[`${name}YStart`] ?? Number.NEGATIVE_INFINITY) ||
    y > Number(config[`${name}YEnd`] ?? Number.POSITIVE_INFINITY)
  // Judges the whole way at once, and the limits for failing come first. With `activeOffsetXEnd`
  // 20, a way of 30 to the right is taken, but not if it also goes 16 down and `failOffsetYEnd` is
  // 15. Without active limits, (6, 8) is exactly 10 long and not yet enough.
  const takesDrag = ({ config }: Found, way: Point) => {
    if (isBeyond(config, 'failOffset', way)) return false
    const hasLimits = Object.keys(config).some(name => name.startsWith('activeOffset'))
    return hasLimits ? isBeyond(config, 'activeOffset', way) : Math.hypot(way.x, way.y) > leastWay
  }

  return {
    module: {
      createGestureHandler: (type: string, tag: number, config: Config) =>
        handlers.set(tag, { type, config }),
      // Drops settings that the new config does not name, where the update below keeps them. Both
      // pass over an unknown tag.
      setGestureHandlerConfig(tag: number, config: Config) {
        const handler = handlers.get(tag)
        if (handler) handler.config = config
      },
      updateGestureHandlerConfig(tag: number, config: Config) {
        const handler = handlers.get(tag)
        if (handler) handler.config = { ...handler.config, ...config }
      },
      dropGestureHandler: (tag: number) => handlers.delete(tag),
      installUIRuntimeBindings: () => true,
    },
    /** Tells whether a tap at a point is taken on the way to the view there. */
    tap(path: View[], at: Point, within: Point) {
      const [handler] = handlersOf(path, 'TapGestureHandler')
      if (!handler) return false
      follow(handler, [state.none, state.began, state.active, state.ended], finger(at, within))
      return true
    },
    /** Tells whether a drag from a point is taken; `move` is asked for each place on its way. */
    drag(path: View[], from: Point, way: Point, within: Point) {
      // A handler that does not take this way leaves it to the next one further out.
      const handler = handlersOf(path, 'PanGestureHandler').find(it => takesDrag(it, way))
      if (!handler) return false
      const steps = 5
      const dataAt = (step: number) => {
        // With a way of 100, step 2 has moved 40. The velocity is the whole way at each step.
        const moved = { x: (way.x * step) / steps, y: (way.y * step) / steps }
        return {
          ...finger({ x: from.x + moved.x, y: from.y + moved.y }, within),
          translationX: moved.x,
          translationY: moved.y,
          velocityX: way.x,
          velocityY: way.y,
        }
      }
      // The gesture is active before the finger has moved, so the five moves all come as events of
      // an active drag.
      follow(handler, [state.none, state.began, state.active], dataAt(0))
      for (let step = 1; step <= steps; step++)
        tell(handler, 'Event', { state: state.active, handlerData: dataAt(step) })
      follow(handler, [state.active, state.ended], dataAt(steps))
      return true
    },
  }
}
export type Gestures = ReturnType<typeof createGestures>
