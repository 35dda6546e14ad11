// What of the app lies above what, and where a finger gets to.
import type { Box } from './layout.ts'
import type { Screens } from './screens.ts'
import { textOf, type View, type Views } from './views.ts'

/**
 * What a phone shows apart from all below it:
 * - "app": the app's own view
 * - "page": a page that slides up, or a `Modal`. It leaves nothing below it to be touched.
 * - "phone": a page of the phone's own in the app's window, such as the one for signing in
 * - "overlay": a `FullWindowOverlay`, which an iPhone keeps above everything else in its window
 */
export type Layer = { kind: 'app' | 'page' | 'phone' | 'overlay'; views: View[] }
type Point = { x: number; y: number }

const marks =
  /^(on[A-Z]|background|border|outline|opacity|transform|testID|nativeID|accessib|shadow|overflow|filter)/

/** React Native leaves out what only holds others: nothing of it is there to be touched. */
const isThere = ({ name, props }: View) =>
  name !== 'RCTView' ||
  props.collapsable === false ||
  Object.keys(props).some(it => marks.test(it) && props[it] != null)

const takesTouches = (view: View) =>
  !/none/.test(String(view.props.pointerEvents)) &&
  view.name !== 'RNSFullWindowOverlay' &&
  isThere(view)

const isSeen = ({ name, props }: View) =>
  /Text|Image|SVG/.test(name) || Number(props.backgroundColor ?? 0) >>> 24 !== 0

const contains = (box: Box | undefined, { x, y }: Point) =>
  box !== undefined && x >= box.x && y >= box.y && x < box.x + box.width && y < box.y + box.height

const depth = ({ props }: View) => Number(props.zIndex ?? 0)

export function createLayers(views: Views, screens: Screens, showsPhonePage: () => boolean) {
  const childrenOf = (view: View) =>
    screens.childrenInView(view).filter(child => !screens.isApart(child, view))

  /** From the lowest to the highest */
  const layers = (): Layer[] => [
    { kind: 'app', views: views.roots() },
    ...screens.pages().map(view => ({ kind: 'page' as const, views: [view] })),
    ...(showsPhonePage() ? [{ kind: 'phone' as const, views: [] }] : []),
    ...screens.overlays().map(view => ({ kind: 'overlay' as const, views: [view] })),
  ]

  /** All that is in view of a layer, each with the way that leads to it */
  function pathsIn(layer: Layer): View[][] {
    const below = (path: View[], view: View): View[][] => {
      const own = [...path, view]
      return [own, ...childrenOf(view).flatMap(child => below(own, child))]
    }
    return layer.views.flatMap(view => below([], view))
  }

  function touchedIn(layer: Layer, point: Point, boxOf: (view: View) => Box | undefined) {
    const within = (view: View): View | undefined => {
      const { overflow } = view.props
      // On Android no text lets touches through.
      const isFirm = screens.platform === 'android' && view.name === 'RCTText'
      const pointerEvents = isFirm ? 'auto' : view.props.pointerEvents
      const isInside = contains(boxOf(view), point)
      if (pointerEvents === 'none') return undefined
      if (pointerEvents === 'box-only') return isInside ? view : undefined
      if (!isInside && (overflow === 'hidden' || overflow === 'scroll')) return undefined
      const children = childrenOf(view).toSorted((one, other) => depth(one) - depth(other))
      for (const child of children.reverse()) {
        const touched = within(child)
        if (touched) return touched
      }
      return isInside && (isFirm || takesTouches(view)) ? view : undefined
    }
    return layer.views.toReversed().map(within).find(Boolean)
  }

  return {
    layers,
    pathsIn,
    pathTo: (view: View) =>
      layers()
        .flatMap(pathsIn)
        .find(path => path.at(-1)?.handle === view.handle) ?? [view],
    textsIn: (layer: Layer) =>
      pathsIn(layer)
        .flatMap(path => path.slice(-1))
        .filter(view => view.children.some(({ name }) => name === 'RCTRawText'))
        .map(textOf),
    /** The view that a finger touches at a point, if it reaches the app at all */
    touchedAt(point: Point, boxOf: (view: View) => Box | undefined): View | undefined {
      for (const layer of layers().reverse()) {
        const touched = touchedIn(layer, point, boxOf)
        if (touched || layer.kind !== 'overlay') return touched
      }
      return undefined
    },
    /** An overlay hides all else in its window from VoiceOver unless it says that it does not. */
    keptFromVoiceOver: () =>
      screens.overlays().filter(({ props }) => props.accessibilityContainerViewIsModal !== false),
    /** What people see of the app above a layer, or would touch there */
    above(kind: Layer['kind']) {
      const all = layers()
      const place = all.findLastIndex(layer => layer.kind === kind)
      if (place === -1) return []
      return all
        .slice(place + 1)
        .flatMap(layer => pathsIn(layer).flatMap(path => path.slice(-1)))
        .filter(view => isSeen(view) || takesTouches(view))
    },
  }
}
export type Layers = ReturnType<typeof createLayers>
