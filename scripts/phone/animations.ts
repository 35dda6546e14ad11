// The native half of `react-native-reanimated`: it moves views without the app, and tells the worklets of their
// events.
import type { UiRuntime } from './uiRuntime.ts'
import type { Props, View } from './views.ts'

type Handler = { event: string; tag: number; worklet: object }
type Change = { shadowNodeWrapper: View; updates: Props }

/** `move` hears how a view looks now. */
export function createAnimations(ui: UiRuntime, move: (view: View, props: Props) => void) {
  const handlers = new Map<number, Handler>()
  let handlersSoFar = 0

  Object.assign(ui.global, {
    _getAnimationTimestamp: () => performance.now(),
    _updateProps(changes: Change[]) {
      for (const { shadowNodeWrapper, updates } of changes) move(shadowNodeWrapper, { ...updates })
    },
    _maybeFlushUIUpdatesQueue() {},
    _measure: () => null,
    _dispatchCommand() {},
    _setGestureState() {},
    _obtainProp: () => undefined,
    _notifyAboutProgress() {},
    _notifyAboutEnd() {},
  })

  return {
    module: {
      registerEventHandler(worklet: object, event: string, tag: number) {
        handlersSoFar++
        handlers.set(handlersSoFar, { event, tag, worklet })
        return handlersSoFar
      },
      unregisterEventHandler: (id: number) => handlers.delete(id),
      getStaticFeatureFlag: (name: string) => name === 'FORCE_REACT_RENDER_FOR_SETTLED_ANIMATIONS',
      getSettledUpdates: () => [],
    },
    /** Has the worklets take an event of a view, such as "onScroll". */
    tell(tag: number, event: string, detail: object) {
      for (const handler of handlers.values())
        if (handler.event === event && [tag, -1].includes(handler.tag))
          ui.run(() => {
            const handle = ui.into(handler.worklet) as (time: number, event: object) => void
            handle(performance.now(), { ...detail, eventName: event })
          })
    },
  }
}
export type Animations = ReturnType<typeof createAnimations>
