// What people see on the phone, and do with it.
import { setTimeout as pause } from 'node:timers/promises'
import type { Device, Dialog } from './device.ts'
import { outlineOf } from './outline.ts'
import type { App } from './startJavaScript.ts'
import { allViews, nameOf, textOf, type View } from './views.ts'

/** A text, an accessibility label or a test identifier, or what the view must be like */
export type Wanted = string | RegExp | ((view: View) => boolean)

export const withRole =
  (role: string) =>
  ({ props }: View) =>
    props.role === role || props.accessibilityRole === role

const last = (path: View[]) => path.at(-1) as View

function isWanted(view: View, wanted: Wanted) {
  if (view.name === 'RCTRawText') return false
  if (typeof wanted === 'function') return wanted(view)
  const { testID, accessibilityLabel } = view.props
  return [textOf(view), testID, accessibilityLabel]
    .filter(Boolean)
    .some(name => (typeof wanted === 'string' ? name === wanted : wanted.test(String(name))))
}

export function createHands(device: Device, app: () => App, patience: number) {
  const { platform } = device

  /** What can be read of each layer, from the lowest to the highest */
  const says = () =>
    [
      ...app()
        .layers.layers()
        .map(layer => `${layer.kind}: ${app().layers.textsIn(layer).join(' | ')}`),
      ...device.dialogs.map(({ title, message, buttons }) =>
        ['dialog:', title, message, ...buttons.map(({ text }) => `| ${text}`)].join(' '),
      ),
    ].join('\n')

  async function until<T>(describe: () => string, look: () => T | undefined | false): Promise<T> {
    const end = Date.now() + patience
    for (;;) {
      const failure = app().failure()
      if (failure) throw failure
      const found = look()
      if (found) return found
      if (Date.now() > end) {
        const words = app().log.slice(-5).join('\n')
        throw new Error(`${describe()}\n${says()}\n\nThe app's last words:\n${words}`)
      }
      await pause(20)
    }
  }

  /** The innermost views that are meant, from the lowest layer to the highest, each with the way to it */
  function findPaths(wanted: Wanted): View[][] {
    const { layers, pathsIn } = app().layers
    const found = layers()
      .flatMap(pathsIn)
      .filter(path => isWanted(last(path), wanted))
    return found.filter(path => !found.some(it => it !== path && it.includes(last(path))))
  }
  const find = (wanted: Wanted) => findPaths(wanted).map(last)

  const middle = (view: View) => {
    const { x = 0, y = 0, width = 0, height = 0 } = app().layout.boxOf(view) ?? {}
    return { x: x + width / 2, y: y + height / 2 }
  }

  /** Scrolls until a view lies where a finger can reach it. */
  function bringIntoView(path: View[]) {
    for (const frame of path.filter(({ name }) => /ScrollView$/.test(name))) {
      const box = app().layout.boxOf(frame)
      const inner = frame.children.at(-1)
      const content = inner && app().layout.boxOf(inner)
      const { x, y } = middle(last(path))
      if (!box || !content) continue
      const { width, height } = box
      if (x > box.x && y > box.y && x < box.x + width && y < box.y + height) continue
      const to = { x: x - content.x - width / 2, y: y - content.y - height / 2 }
      app().layout.scrollTo(frame, to)
    }
  }

  /** A view that takes no touch leaves it to the one around it. */
  function isMeant(hit: View, path: View[]) {
    const between = path.slice(path.indexOf(hit) + 1)
    return (
      allViews([last(path)]).includes(hit) ||
      (path.includes(hit) && between.some(({ props }) => props.pointerEvents !== undefined))
    )
  }

  /** Where a view's own points begin */
  const cornerOf = (view: View) => app().layout.boxOf(view) ?? { x: 0, y: 0 }

  function touch(view: View) {
    const { x, y } = middle(view)
    const path = app().layers.pathTo(view)
    // A gesture ends the touch that the app itself would have got.
    if (app().gestures.tap(path, { x, y }, cornerOf(view))) return
    const place = { pageX: x, pageY: y, locationX: 0, locationY: 0 }
    const finger = { ...place, identifier: 1, target: view.tag, timestamp: performance.now() }
    const { send } = app().views
    send(view, 'topTouchStart', { ...finger, touches: [finger], changedTouches: [finger] })
    send(view, 'topTouchEnd', { ...finger, touches: [], changedTouches: [finger] })
    // These answer touches by themselves.
    if (/Switch$/.test(view.name)) send(view, 'topChange', { value: !view.props.value })
    if (/TextInput/.test(view.name)) app().keyboard.focus(view)
  }

  /** Waits until a finger can get to what is meant, and gives what it touches there. */
  async function reach(wanted: Wanted) {
    let cover = 'It is not in view'
    const find = (): View | Dialog['buttons'][number] | undefined => {
      if (device.appState === 'background') return undefined
      const dialog = device.dialogs.at(-1)
      if (dialog) return dialog.buttons.find(({ text }) => text === wanted)
      for (const found of findPaths(wanted).reverse()) {
        // Parts of a text have no place of their own.
        const path = found.slice(
          0,
          found.findLastIndex(({ name }) => name !== 'RCTVirtualText') + 1,
        )
        bringIntoView(path)
        const hit = app().layers.touchedAt(middle(last(path)), app().layout.boxOf)
        if (hit && isMeant(hit, path)) return hit === last(path) ? last(found) : hit
        cover = `A finger there touches ${hit ? nameOf(hit) : 'nothing of the app'}`
      }
      return undefined
    }
    return until(() => `Nobody can press ${wanted}. ${cover}.`, find)
  }

  async function press(wanted: Wanted) {
    const target = await reach(wanted)
    if ('press' in target) target.press()
    else touch(target)
  }

  /** Moves a finger from the middle of a view. Where no gesture takes that, what can be scrolled is. */
  async function drag(wanted: Wanted, way: { x?: number; y?: number }) {
    const view = await reach(wanted)
    if ('press' in view) return
    const moved = { x: way.x ?? 0, y: way.y ?? 0 }
    const path = app().layers.pathTo(view)
    if (app().gestures.drag(path, middle(view), moved, cornerOf(view))) return
    const frame = path.findLast(({ name }) => /ScrollView$/.test(name))
    const content = frame?.children.at(-1)
    if (!frame || !content) return
    const [outer, inner] = [cornerOf(frame), cornerOf(content)]
    app().layout.scrollTo(frame, { x: outer.x - inner.x - moved.x, y: outer.y - inner.y - moved.y })
  }

  let changes = 0
  /** Writes into a field, letter by letter, what takes the place of its text. */
  async function type(wanted: Wanted, text: string) {
    await press(wanted)
    const field = find(wanted).at(-1)
    for (let length = 1; field && length <= text.length; length++) {
      changes++
      const detail = { text: text.slice(0, length), eventCount: changes }
      app().views.send(field, 'topChange', detail)
      await pause(0)
    }
  }

  /** An iPhone's swipe from the left edge. Tells whether a page takes it. */
  function swipeBack() {
    const { childrenInView, isApart, pages, stacks } = app().screens
    const top = pages().at(-1)
    const within = top && allViews([top])
    for (const stack of stacks().reverse()) {
      if (within && !within.some(({ handle }) => handle === stack.handle)) continue
      const screen = childrenInView(stack).at(-1)
      const below = stack.children.filter(it => !isApart(it, stack))
      if (!screen || isApart(screen, stack) || below.length < 2) continue
      if (screen.props.gestureEnabled === false) continue
      const isHeld = screen.props.preventNativeDismiss
      app().views.send(screen, 'topWillDisappear')
      app().views.send(screen, isHeld ? 'topNativeDismissCancelled' : 'topDismissed', {
        dismissCount: 1,
      })
      return true
    }
    return false
  }

  /** Android's back key. The app goes out of view when it makes nothing of it. */
  function pressBack() {
    const top = app().screens.pages().at(-1)
    if (device.page) return device.page.cancel()
    if (top) return app().views.send(top, 'topRequestClose')
    const left = () => device.calls.filter(({ name }) => /invokeDefaultBackPress/.test(name)).length
    const before = left()
    app().emit('hardwareBackPress', {})
    if (left() > before) leave()
  }

  /** Somebody turns to another app. */
  function leave() {
    if (platform === 'ios') device.setAppState('inactive')
    device.setAppState('background')
  }

  /** What of the app keeps people from the page that the phone shows within the app's window */
  const inTheWay = () => [
    ...new Set(app().layers.above('phone').map(nameOf)),
    ...app()
      .layers.keptFromVoiceOver()
      .map(view => `${nameOf(view)}, for VoiceOver`),
  ]

  /** Waits for the identity provider's page, and signs somebody in there: "customer", for example. */
  async function signInAs(person: string) {
    const page = await until(
      () => `Nobody can sign in. In the way: ${inTheWay().join(', ') || 'nothing'}`,
      () => device.page?.address.includes('/sign-in/') && inTheWay().length === 0 && device.page,
    )
    await device.go(page.address, { person })
  }

  return {
    /** Waits for a page that the app has the phone open, such as the identity provider's. */
    seePhonePage: () =>
      until(
        () => 'The phone opens no page',
        () => device.page,
      ),
    /** Waits for a view, and gives it. */
    see: (wanted: Wanted) =>
      until(
        () => `${wanted} does not come`,
        () => find(wanted).at(-1),
      ),
    seeGone: (wanted: Wanted) =>
      until(
        () => `${wanted} stays`,
        () => find(wanted).length === 0,
      ),
    find,
    until,
    press,
    drag,
    type,
    swipeBack,
    pressBack,
    leave,
    comeBack: () => device.setAppState('active'),
    followLink: (link: string) => device.follow(link),
    inTheWay,
    signInAs,
    says,
    /** All views, to find out what a story needs */
    outline: () => outlineOf(app().views.roots(), app().layout.boxOf),
  }
}
