// Where the app's views lie, by the same layout engine that React Native has. Texts are measured roughly.
import Yoga, { type Node } from 'yoga-layout'
import { allViews, type Props, textOf, type View, type Views } from './views.ts'

export type Box = { x: number; y: number; width: number; height: number }
export type Placed = Box & {
  /** Within the parent, as the app is told by `onLayout` */
  left: number
  top: number
}
type Size = { width: number; height: number }
type Point = { x: number; y: number }

/**
 * Maps a style's name to the call that puts it on a Yoga node. The loops below fill it, and
 * `nodeFor` passes over any prop that has no entry here.
 */
const setters: Record<string, (node: Node, value: never) => unknown> = {}
for (const name of [
  ...['flex', 'flexGrow', 'flexShrink', 'flexBasis', 'aspectRatio'],
  ...['width', 'height', 'minWidth', 'minHeight', 'maxWidth', 'maxHeight'],
]) {
  // "flexGrow" gives "setFlexGrow". The cast lets one setter's type stand for them all.
  const setter = `set${name[0]?.toUpperCase()}${name.slice(1)}` as 'setFlex'
  setters[name] = (node, value) => node[setter](value)
}
for (const edge of [
  '',
  'Left',
  'Top',
  'Right',
  'Bottom',
  'Start',
  'End',
  'Horizontal',
  'Vertical',
]) {
  // The empty edge stands for all sides and gives `margin`, `padding`, `borderWidth` and `inset`,
  // while "Left" gives `marginLeft`, `paddingLeft`, `borderLeftWidth` and `left`.
  const place = Yoga[`EDGE_${edge.toUpperCase() || 'ALL'}` as 'EDGE_ALL']
  setters[`margin${edge}`] = (node, value) => node.setMargin(place, value)
  setters[`padding${edge}`] = (node, value) => node.setPadding(place, value)
  setters[`border${edge}Width`] = (node, value) => node.setBorder(place, value)
  setters[edge.toLowerCase() || 'inset'] = (node, value) => node.setPosition(place, value)
}
for (const [gap, gutter] of [
  ['gap', Yoga.GUTTER_ALL],
  ['rowGap', Yoga.GUTTER_ROW],
  ['columnGap', Yoga.GUTTER_COLUMN],
] as const)
  setters[gap] = (node, value) => node.setGap(gutter, value)
/** By names such as "space-between" */
const choices = {
  alignContent: ['setAlignContent', 'ALIGN'],
  alignItems: ['setAlignItems', 'ALIGN'],
  alignSelf: ['setAlignSelf', 'ALIGN'],
  display: ['setDisplay', 'DISPLAY'],
  flexDirection: ['setFlexDirection', 'FLEX_DIRECTION'],
  flexWrap: ['setFlexWrap', 'WRAP'],
  justifyContent: ['setJustifyContent', 'JUSTIFY'],
  overflow: ['setOverflow', 'OVERFLOW'],
  position: ['setPositionType', 'POSITION_TYPE'],
}
for (const [name, [setter, kind]] of Object.entries(choices))
  setters[name] = (node, value) => {
    // "space-between" for `justifyContent` becomes `JUSTIFY_SPACE_BETWEEN`. Only "nowrap" doesn't
    // fit this pattern, as Yoga writes it with one more underscore.
    const constant = `${kind}_${String(value).toUpperCase().replaceAll('-', '_')}`
    node[setter as 'setAlignItems'](
      Yoga[(constant === 'WRAP_NOWRAP' ? 'WRAP_NO_WRAP' : constant) as 'ALIGN_AUTO'],
    )
  }

const isText = ({ name }: View) =>
  /^(RCTText|RCTParagraph|AndroidTextInput|RCT\w+TextInputView)$/.test(name)
/** These have a size of their own. */
const sizes: Record<string, Size> = {
  RCTSwitch: { width: 51, height: 31 },
  AndroidSwitch: { width: 51, height: 31 },
}
/** Native code gives these the size of the window. */
const isWindow = ({ name }: View) => name === 'ModalHostView' || name === 'RCTModalHostView'

function measureText(view: View, room: number): Size {
  // The view's own font size, or else the first one found going down through its children. 0 means
  // none, so `find` looks on and the caller falls back to 14.
  const ownSize = (it: View): number =>
    Number(it.props.fontSize ?? it.children.map(ownSize).find(Boolean) ?? 0)
  const size = ownSize(view) || 14
  const text = textOf(view) || String(view.props.text ?? view.props.placeholder ?? '')
  // Takes a character to be half as wide as the font is high. 20 characters of size 14 are 140
  // wide; with room for 100 they need 2 lines, so the box is 100 by 2 * 16.8 = 33.6.
  const width = (text.length * size) / 2
  // Never divides by 0, even without room. Endless room gives 0 lines, which is raised to 1, so an
  // empty text keeps its line too.
  const lines = Math.max(1, Math.ceil(width / Math.max(room, size)))
  const most = Number(view.props.numberOfLines) || lines
  const height = Number(view.props.lineHeight) || size * 1.2
  return { width: Math.min(width, room), height: Math.min(lines, most) * height }
}

function nodeFor(view: View, screen: Size): Node {
  const node = Yoga.Node.create()
  // Later ones win: a view's props replace the switch's usual size, and the window's size replaces
  // whatever the props say.
  const props: Props = { ...sizes[view.name], ...view.props, ...(isWindow(view) && screen) }
  for (const [name, value] of Object.entries(props))
    if (typeof value === 'number' || typeof value === 'string')
      setters[name]?.(node, value as never)
  // Yoga allows no children in a node that measures itself, so a text ends the tree here. Without
  // a limit the width that Yoga passes means nothing, hence the infinity.
  if (isText(view))
    node.setMeasureFunc((width, mode) =>
      measureText(view, mode === Yoga.MEASURE_MODE_UNDEFINED ? Number.POSITIVE_INFINITY : width),
    )
  else view.children.forEach((child, index) => void node.insertChild(nodeFor(child, screen), index))
  return node
}

/** How far a view is drawn from its place */
function slideOf({ transform }: Props): Point {
  const slide = { x: 0, y: 0 }
  for (const step of Array.isArray(transform) ? transform : []) {
    slide.x += Number(step?.translateX) || 0
    slide.y += Number(step?.translateY) || 0
  }
  return slide
}

type Tell = (x: number, y: number, width: number, height: number) => void

export function createLayout(
  screen: Size,
  views: Views,
  wait: (work: () => void, ms: number) => unknown,
) {
  // Undefined once anything has changed. The next question works out all boxes anew, so many
  // changes in a row cost one layout.
  let boxes: Map<unknown, Placed> | undefined
  let isWaiting = false
  // The box that the app last heard of, by handle and as text such as "0,0,100,40", so that a view
  // hears only of changes.
  const told = new Map<unknown, string>()
  /** How far people or the app have scrolled a view */
  const scrolled = new Map<unknown, Point>()
  /** What animations have changed since the app drew a view */
  const moved = new Map<unknown, Props>()

  function find() {
    const found = new Map<unknown, Placed>()
    const note = (view: View, node: Node, x: number, y: number) => {
      const { left, top, width, height } = node.getComputedLayout()
      // An animated `transform` takes the place of the one in the props; the two are not added.
      const slid = slideOf({ ...view.props, ...moved.get(view.handle) })
      const at = isWindow(view) ? { x: 0, y: 0 } : { x: x + left + slid.x, y: y + top + slid.y }
      found.set(view.handle, { ...at, left, top, width, height })
      // Has to stop where `nodeFor` does, since the node of a text has no children to ask for.
      if (isText(view)) return
      const offset = scrolled.get(view.handle) ?? { x: 0, y: 0 }
      view.children.forEach((child, index) => {
        // Children have the same index in both trees. In a view at y 100 that is scrolled by 250,
        // a child with top 300 lies at 150.
        note(child, node.getChild(index), at.x - offset.x, at.y - offset.y)
      })
    }
    for (const root of views.roots()) {
      const node = nodeFor(root, screen)
      node.calculateLayout(screen.width, screen.height, Yoga.DIRECTION_LTR)
      note(root, node, 0, 0)
      // Yoga's nodes are not garbage collected. By now `note` has copied their numbers.
      node.freeRecursive()
    }
    return found
  }
  const boxOf = ({ handle }: View) => {
    boxes ??= find()
    return boxes.get(handle)
  }

  /** What the app waits for with `onLayout` comes a moment after the picture. */
  function tellBoxes() {
    // Comes first, so that an update caused by the events below can book another round.
    isWaiting = false
    for (const view of allViews(views.roots()).filter(it => it.props.onLayout)) {
      const { left, top, width, height } = boxOf(view) as Placed
      const text = [left, top, width, height].join()
      if (told.get(view.handle) === text) continue
      told.set(view.handle, text)
      views.send(view, 'topLayout', { layout: { x: left, y: top, width, height } })
    }
  }

  const nowhere = { x: 0, y: 0, left: 0, top: 0, width: 0, height: 0 }
  const measure = (view: View) => boxOf(view) ?? nowhere

  // Keeps the offset, drops the boxes and then sends the events of a whole drag, all with the same
  // detail.
  function scrollTo(view: View, to: Point) {
    // Its first one may be what people pull down to refresh it.
    const content = view.children.at(-1)
    const { width, height } = measure(view)
    const whole = content ? measure(content) : nowhere
    // Content of 1000 in a view of 600 scrolls to 400 at most. If the content is shorter the limit
    // is negative, and 0 wins.
    const offset = {
      x: Math.max(0, Math.min(to.x, whole.width - width)),
      y: Math.max(0, Math.min(to.y, whole.height - height)),
    }
    scrolled.set(view.handle, offset)
    boxes = undefined
    const detail = {
      contentOffset: offset,
      contentSize: { width: whole.width, height: whole.height },
      layoutMeasurement: { width, height },
      contentInset: { top: 0, left: 0, bottom: 0, right: 0 },
      zoomScale: 1,
    }
    for (const event of [
      'topScrollBeginDrag',
      'topScroll',
      'topScrollEndDrag',
      'topMomentumScrollEnd',
    ])
      views.send(view, event, detail)
  }

  return {
    boxOf,
    scrollTo,
    move(view: View, props: Props) {
      // Merged, so that a change of one prop keeps what earlier animations did to others.
      moved.set(view.handle, { ...moved.get(view.handle), ...props })
      boxes = undefined
    },
    update() {
      boxes = undefined
      // Many updates share one timer. `wait` must not run the work at once, as the flag is set
      // only after it.
      if (!isWaiting) wait(tellBoxes, 0)
      isWaiting = true
    },
    /** For whoever measures a view by its reference */
    measures: {
      measure(view: View, tell: (...box: number[]) => void) {
        const { x, y, left, top, width, height } = measure(view)
        // The first two are the place within the parent, the last two that in the window.
        tell(left, top, width, height, x, y)
      },
      measureInWindow(view: View, tell: Tell) {
        const { x, y, width, height } = measure(view)
        tell(x, y, width, height)
      },
      measureLayout(view: View, other: View, _failed: unknown, tell: Tell) {
        const { x, y, width, height } = measure(view)
        tell(x - measure(other).x, y - measure(other).y, width, height)
      },
      getBoundingClientRect(view: View) {
        const { x, y, width, height } = measure(view)
        return [x, y, width, height]
      },
    },
    /** What the app has a view do */
    command(view: View, command: string, args: unknown[]) {
      if (command === 'scrollTo') scrollTo(view, { x: Number(args[0]), y: Number(args[1]) })
      // Far beyond any content; `scrollTo` cuts it down to the end.
      if (command === 'scrollToEnd') scrollTo(view, { x: 0, y: Number.MAX_SAFE_INTEGER })
    },
  }
}
export type Layout = ReturnType<typeof createLayout>
