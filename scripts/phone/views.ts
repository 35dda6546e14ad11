export type Props = Record<string, unknown>
export type View = {
  tag: number
  name: string
  props: Props
  /** By this the app knows the view; it stays the same through all changes. */
  handle: unknown
  children: View[]
}
type Send = (handle: unknown, event: string, detail: object) => void

type Options = {
  /** All names in the native code of the build */
  linked: Set<string>
  fail: (error: unknown) => never
  /** Hears of each new picture of the app, with the views that are new in it. */
  onDraw: (came: View[]) => void
  /** Hears of each event, before the app does. */
  onSend: (view: View, event: string, detail: object) => void
}

export const allViews = (views: View[]): View[] =>
  views.flatMap(view => [view, ...allViews(view.children)])

/** By this worklets see that they can only hand a view on. */
const hostObject = { REANIMATED_MAGIC_KEY: true }

const withProps = (view: View, props: Props) => ({ ...view, props: { ...view.props, ...props } })

/** Stands in for the part of React Native that keeps the app's views and sends them events. */
export function createViews({ linked, fail, onDraw, onSend }: Options) {
  let roots: View[] = []
  let current = new Map<unknown, View>()
  let parents = new Map<unknown, View>()
  let send: Send = () => {}

  const renderer = {
    createNode(tag: number, name: string, _root: number, props: Props, handle: unknown): View {
      const [, library = name] = name.split('_')
      if (!linked.has(library.replace('RCT', ''))) fail(`The build has no native view ${name}`)
      return { tag, name, props: { ...props }, handle, children: [], ...hostObject }
    },
    cloneNode: (view: View) => ({ ...view }),
    cloneNodeWithNewProps: withProps,
    cloneNodeWithNewChildren: (view: View) => ({ ...view, children: [] }),
    cloneNodeWithNewChildrenAndProps: (view: View, props: Props) => ({
      ...withProps(view, props),
      children: [],
    }),
    appendChild(parent: View, child: View) {
      if (child.name === 'RCTRawText' && !/Text|TSpan/.test(parent.name))
        fail(`A phone draws "${child.props.text}" in a Text alone, but it stands in ${parent.name}`)
      parent.children.push(child)
    },
    createChildSet: () => [],
    appendChildToSet: (views: View[], view: View) => views.push(view),
    completeRoot(_root: number, views: View[]) {
      roots = views
      const all = allViews(views)
      const came = all.filter(({ handle }) => !current.has(handle))
      current = new Map(all.map(view => [view.handle, view]))
      parents = new Map(all.flatMap(view => view.children.map(child => [child.handle, view])))
      onDraw(came)
    },
    registerEventHandler(handler: Send) {
      send = handler
    },
  }

  return {
    renderer,
    /** React Native finds its way through the views by these: presses and other events take it, too. */
    nodes: {
      getParentNode: ({ handle }: View) => parents.get(handle)?.handle,
      getChildNodes: ({ handle }: View) => current.get(handle)?.children.map(it => it.handle) ?? [],
      isConnected: ({ handle }: View) => current.has(handle),
    },
    roots: () => roots,
    /** A view as it is now, if it is still there */
    current: ({ handle }: View) => current.get(handle),
    /** Sends a view an event, such as "topScroll", as native code does; one that is gone hears nothing. */
    send(view: View, event: string, detail: object = {}) {
      if (!current.has(view.handle)) return
      onSend(view, event, detail)
      send(view.handle, event, { target: view.tag, ...detail })
    },
  }
}
export type Views = ReturnType<typeof createViews>

const isText = ({ name }: View) => /Text|Paragraph/.test(name)

const wordsOf = (view: View): string =>
  view.name === 'RCTRawText'
    ? String(view.props.text)
    : view.children.map(wordsOf).join(isText(view) ? '' : ' ')

/** What a view says, its parts in one line */
export const textOf = (view: View) => wordsOf(view).replace(/\s+/g, ' ').trim()

/** How a person would name a view */
export const nameOf = (view: View) =>
  String(textOf(view) || view.props.accessibilityLabel || view.props.testID || view.name)
