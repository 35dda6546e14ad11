/*
 * Plays the part of the phone for the native WebPage. The mocked WebView keeps the props it was
 * last rendered with in `view`, and the helpers call the handlers among them for a step, a load,
 * an ended process or a new window. Results are read from the answers, from the source WebPage
 * asks for, from `location` and from the calls that `bench` has recorded. As `view` changes with
 * each render, a test reads it anew after every act.
 */
import { act, render, screen } from '@testing-library/react'
import { createRef, type RefObject } from 'react'
import type { WebViewProps } from 'react-native-webview'
import { WebPage, type WebPageHandle, type WebPageProps } from './index.native'

let view: WebViewProps

/** The library's, with a page of "http://localhost" in it */
function mockWebView({ ref, ...props }: WebViewProps & { ref: RefObject<unknown> }) {
  view = props
  // The script runs in the test's own window, so listeners there hear what it dispatches.
  ref.current = { injectJavaScript: (script: string) => new Function(script)(), reload() {} }
  return <i data-testid="view" />
}
// Jest lifts this call above the imports and lets the factory use an outer function because its
// name begins with "mock".
jest.mock('react-native-webview', () => ({ WebView: mockWebView }))

const address = 'https://shop.example/cart'
const headers = { client_secret: 'secret' }

afterEach(() => jest.restoreAllMocks())

function open(props: Partial<WebPageProps> = {}) {
  const ref = createRef<WebPageHandle>()
  render(<WebPage ref={ref} address={address} headers={headers} {...props} />)
  return ref
}

/** Whether the page may lead there */
function leadTo(url: string, isTopFrame = true, navigationType = 'click') {
  let may: boolean | undefined
  // The answer is given inside act, so a new source set along with it is rendered before the test
  // looks at `view`.
  act(() => {
    may = view.onShouldStartLoadWithRequest?.({ url, isTopFrame, navigationType } as never)
  })
  return may
}

/** Has a page come. */
const show = (url: string) =>
  act(() => {
    view.onNavigationStateChange?.({ url } as never)
    view.onLoad?.({ nativeEvent: { url } } as never)
  })

test.each([
  ['hears the app on a site that is meant', 'ios', ['https://a.example', 'http://localhost'], 1],
  ['hears it on Android, too', 'android', ['http://localhost'], 1],
  ['hears nothing on another site', 'ios', ['https://a.example', 'http://localhost.example'], 0],
  ['hears nothing when no site is meant', 'ios', [], 0],
] as const)('a page %s', (_, platform, sites, times) => {
  bench.phone({ platform })
  const heard: string[] = []
  const receiver = platform === 'android' ? document : window
  const listen = (event: Event) => heard.push((event as MessageEvent).data)
  receiver.addEventListener('message', listen)
  // The quote would end a string in the injected script if it were pasted in as it stands.
  open().current?.post('"</script>', sites)
  receiver.removeEventListener('message', listen)
  expect(heard).toEqual(Array(times).fill('"</script>'))
})

test('what a page is asked for with does not go on to another site', () => {
  const page = open()
  expect(view.source).toEqual({ uri: address, headers })
  expect(leadTo('https://ads.example/', false)).toBe(true)
  expect(leadTo('https://shop.example/login')).toBe(true)
  show(address)
  // With show() the first request is over, so a step to another site is an ordinary one.
  expect(leadTo('https://other.example/')).toBe(true)
  page.current?.reload()
  // reload() asks with the headers again. Until that page has come, a step to another site is
  // refused and asked for anew without them; this second request has to pass, or the page would
  // never get there.
  expect(leadTo('https://other.example/')).toBe(false)
  expect(view.source).toEqual({ uri: 'https://other.example/' })
  expect(leadTo('https://other.example/')).toBe(true)
})

test('a page leads on only where it may', () => {
  open({ mayOpen: url => !url.includes('other') })
  expect(leadTo('https://other.example/')).toBe(false)
  expect(leadTo('https://shop.example/terms')).toBe(true)
})

// In the second row the scheme "bank" goes in front of "//pay?id=1"; the third has no scheme
// field, so the part before "#Intent" is the whole address.
test.each([
  ['mailto:help@shop.example', 'mailto:help@shop.example'],
  ['intent://pay?id=1#Intent;scheme=bank;package=com.bank;end', 'bank://pay?id=1'],
  ['intent:cardapp://pay#Intent;package=com.card;end;', 'cardapp://pay'],
])('%s opens another app, also from a frame', (url, app) => {
  jest.spyOn(window, 'open').mockReturnValue(null)
  open()
  expect([leadTo(url), leadTo(url, false)]).toEqual([false, false])
  expect(
    bench
      .calls('openAddress')
      .slice(-2)
      .map(({ args }) => args[0]),
  ).toEqual([app, app])
})

test('who lacks an app gets the page that stands in for it, but no script', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation()
  jest.spyOn(window, 'open').mockImplementation(() => {
    throw new Error('No activity found')
  })
  open()
  const leadToApp = (page: string) => {
    // readIntent splits the fields at ";" and reads them as a query, so the page is encoded to
    // stay one value.
    const fallback = encodeURIComponent(page)
    leadTo(`intent://pay#Intent;scheme=bank;S.browser_fallback_url=${fallback};end`)
    // Lets the failed opening settle before the test goes on.
    return act(async () => {})
  }
  await leadToApp('http://localhost/#/get?the=app')
  expect(location.hash).toBe('#/get?the=app')
  expect(warn).not.toHaveBeenCalled()
  // readIntent keeps a page that starts with "http:" or "https:" and drops this one; without a
  // package there is no store either, so a warning is what remains.
  await leadToApp('javascript:location.hash="run"')
  expect(location.hash).toBe('#/get?the=app')
  expect(warn).toHaveBeenCalled()
})

test('who lacks an app without such a page finds it in the store, where there is one', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation()
  const opened: unknown[] = []
  let hasStore = true
  jest.spyOn(window, 'open').mockImplementation(address => {
    opened.push(address)
    if (hasStore && String(address).startsWith('market:')) return null
    throw new Error('No activity found')
  })
  open()
  const addresses = ['cardapp://pay', 'market://details?id=com.card']
  // The mock reads the loop's own variable: the first round ends in the store without a warning,
  // the second tries the same two addresses and warns once.
  for (hasStore of [true, false]) {
    leadTo('intent:cardapp://pay#Intent;package=com.card;end;')
    await act(async () => {})
    expect(opened.splice(0)).toEqual(addresses)
    expect(warn).toHaveBeenCalledTimes(hasStore ? 0 : 1)
  }
})

test('a new window opens in place, where the page may lead, and an empty one nowhere', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation()
  jest.spyOn(window, 'open').mockReturnValue(null)
  open()
  const { length } = bench.calls('openAddress')
  const openWindow = (targetUrl: string) => {
    view.onOpenWindow?.({ nativeEvent: { targetUrl } } as never)
    return act(async () => {})
  }
  await openWindow('http://localhost/#terms')
  expect(location.hash).toBe('#terms')
  for (const url of ['', 'about:blank', 'mailto:help@shop.example']) await openWindow(url)
  expect(location.hash).toBe('#terms')
  const apps = bench.calls('openAddress').slice(length)
  expect(apps.map(({ args }) => args[0])).toEqual(['mailto:help@shop.example'])
  expect(warn).not.toHaveBeenCalled()
})

test('a form is not sent once more: its page is asked for without it', () => {
  open()
  show(address)
  // A new element means that a new WebView was mounted. A frame's form is merely refused, while
  // the top page's form also starts the page afresh.
  const before = screen.getByTestId('view')
  expect(leadTo('https://bank.example/', false, 'formresubmit')).toBe(false)
  expect(screen.getByTestId('view')).toBe(before)
  expect(leadTo(address, true, 'formresubmit')).toBe(false)
  expect(screen.getByTestId('view')).not.toBe(before)
  expect(view.source).toEqual({ uri: address, headers })
})

const endings = {
  android: () => view.onRenderProcessGone?.({} as never),
  ios: () => view.onContentProcessDidTerminate?.({} as never),
}

test.each(['android', 'ios'] as const)(
  'a page that the phone has ended comes back where it stood, on %s',
  platform => {
    const onRestart = jest.fn()
    open({ onRestart })
    show('https://shop.example/pay')
    bench.appState('background')
    act(endings[platform])
    expect(screen.queryByTestId('view')).toBeNull()
    expect(onRestart).not.toHaveBeenCalled()
    act(() => bench.appState('active'))
    screen.getByTestId('view')
    expect(onRestart).toHaveBeenCalledTimes(1)
    // The address is the one last shown, and it comes without the headers of the first.
    expect(view.source).toEqual({ uri: 'https://shop.example/pay' })
  },
)

test('a page that the phone ends again and again has failed', () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(0)
  const onFailure = jest.fn()
  open({ onFailure })
  for (let times = 0; times < 3; times++) act(endings.android)
  // Three endings at 0 and three a minute later are borne, so the early ones no longer count; a
  // fourth at 60,000 is one too many.
  now.mockReturnValue(60_000)
  for (let times = 0; times < 3; times++) act(endings.android)
  expect(onFailure).not.toHaveBeenCalled()
  act(endings.android)
  act(() => bench.appState('background'))
  act(() => bench.appState('active'))
  expect(screen.queryByTestId('view')).toBeNull()
  expect(onFailure).toHaveBeenCalledTimes(1)
})
