// What the phone itself lets people do: go back, turn to another app, follow a link, and use the pages that the
// app has it open
import type { Device } from './device.ts'
import type { Eyes } from './eyes.ts'
import type { App } from './startJavaScript.ts'
import { allViews, nameOf } from './views.ts'

export function createWays(device: Device, app: () => App, { until }: Eyes) {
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
    if (device.platform === 'ios') device.setAppState('inactive')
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
    swipeBack,
    pressBack,
    leave,
    comeBack: () => device.setAppState('active'),
    followLink: (link: string) => device.follow(link),
    /** Waits for a page that the app has the phone open, such as the identity provider's. */
    seePhonePage: () =>
      until(
        () => 'The phone opens no page',
        () => device.page,
      ),
    inTheWay,
    signInAs,
  }
}
