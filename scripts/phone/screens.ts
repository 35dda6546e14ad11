// What native code does as pages come and go: it slides them, tells them so, and refuses what the phone's
// system refuses.
import { allViews, type View, type Views } from './views.ts'

/** How long a page slides, about */
const slide = { push: 350, up: 500 }

const isDrawn = ({ props }: View) => props.display !== 'none'
const isScreen = ({ name }: View) => /^RNS(Modal)?Screen$/.test(name)
const isStack = ({ name }: View) => name === 'RNSScreenStack'
const isOverlay = ({ name }: View) => name === 'RNSFullWindowOverlay'
const isModal = ({ name }: View) => /ModalHostView$/.test(name)
const slidesUp = ({ props }: View) => (props.stackPresentation ?? 'push') !== 'push'

export function createScreens(
  platform: 'android' | 'ios',
  views: Views,
  wait: (work: () => void, ms: number) => unknown,
  fail: (error: unknown) => void,
  closePhonePage: () => void,
) {
  /** What lies above the app's own view, from the lowest to the highest */
  let pages: View[] = []
  let screens: View[] = []
  /** Modals that an iPhone would not show. It never tries again. */
  let refused: View[] = []
  let slidesAwayUntil = 0

  const has = (list: View[], { handle }: View) => list.some(it => it.handle === handle)
  const tell = (view: View, event: string, ms = 0) => wait(() => views.send(view, event), ms)

  /** An iPhone shows what slides up above all other pages, wherever in the stack it stands. */
  const isApart = (view: View, parent?: View) =>
    isOverlay(view) ||
    isModal(view) ||
    (platform === 'ios' && isScreen(view) && slidesUp(view) && parent?.children[0] !== view)

  function childrenInView(view: View): View[] {
    const drawn = view.children.filter(isDrawn)
    // Hidden tabs have the state 0.
    if (!isStack(view))
      return drawn.filter(child => !isScreen(child) || child.props.activityState !== 0)
    const last = drawn.findLastIndex((it, index) => index === 0 || !slidesUp(it))
    return drawn.filter((it, index) => index >= last || isApart(it, view))
  }

  const find = (test: (view: View, parent?: View) => boolean) => {
    const look = (view: View, parent?: View): View[] => [
      ...(test(view, parent) ? [view] : []),
      ...childrenInView(view).flatMap(child => look(child, view)),
    ]
    return views.roots().flatMap(root => look(root))
  }

  /** An iPhone shows a modal from the highest page alone, and none while another page slides away. */
  function canShow(modal: View) {
    const top = pages.at(-1)
    return (
      platform === 'android' ||
      (Date.now() >= slidesAwayUntil &&
        !find(isOverlay).some(overlay => has(allViews([overlay]), modal)) &&
        (top === undefined || has(allViews([top]), modal)))
    )
  }

  function showPages() {
    const open = find(
      (view, parent) =>
        isApart(view, parent) &&
        !isOverlay(view) &&
        !(isModal(view) && view.props.visible === false),
    )
    refused = refused.filter(it => has(open, it))
    const closed = pages.filter(it => !has(open, it))
    if (closed.length > 0) slidesAwayUntil = Date.now() + slide.up
    for (const modal of closed.filter(isModal)) tell(modal, 'topDismiss', slide.up)
    const before = pages
    // An iPhone takes its own page away for one of the app's, and tells nobody.
    if (open.some(it => isScreen(it) && !has(before, it))) closePhonePage()
    pages = before.flatMap(it => open.find(({ handle }) => handle === it.handle) ?? [])
    for (const page of open.filter(it => !has(before, it) && !has(refused, it))) {
      if (isModal(page) && !canShow(page)) refused.push(page)
      else pages.push(page)
      if (isModal(page) && has(pages, page)) tell(page, 'topShow', slide.up)
    }
  }

  /** An iPhone would close them, each and all. */
  function refuseNewOrder(stack: View) {
    const orderOf = (list: View[], other: View[]) =>
      list.filter(it => isScreen(it) && has(stack.children, it) && has(other, it))
    const before = orderOf(pages, stack.children)
    const now = orderOf(stack.children, pages)
    if (before.some(({ handle }, index) => handle !== now[index]?.handle))
      fail(new Error('An iPhone cannot change the order of pages that have slid up'))
  }

  function tellScreens() {
    const before = screens
    screens = find(isScreen)
    const came = screens.filter(it => !has(before, it))
    const left = before.filter(it => !has(screens, it))
    for (const view of left) tell(view, 'topWillDisappear')
    for (const view of came) tell(view, 'topWillAppear')
    for (const view of came) tell(view, 'topAppear', slidesUp(view) ? slide.up : slide.push)
    for (const view of left) tell(view, 'topDisappear', slide.push)
  }

  return {
    /** Compares what is in view with what was. */
    update() {
      find(isStack).forEach(refuseNewOrder)
      showPages()
      tellScreens()
    },
    platform,
    childrenInView,
    isApart,
    pages: () => pages,
    overlays: () => find(isOverlay),
    stacks: () => find(isStack),
  }
}
export type Screens = ReturnType<typeof createScreens>
