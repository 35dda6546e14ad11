import { act, render } from '@testing-library/react'
import { createRef, type RefObject } from 'react'
import type { WebViewProps } from 'react-native-webview'
import { WebPage, type WebPageHandle, type WebPageProps } from './index.native'

let view: WebViewProps

/** The library's, with a page of "http://localhost" in it */
function mockWebView({ ref, ...props }: WebViewProps & { ref: RefObject<unknown> }) {
  view = props
  ref.current = { injectJavaScript: (script: string) => new Function(script)(), reload() {} }
  return null
}
jest.mock('react-native-webview', () => ({ WebView: mockWebView }))

const address = 'https://shop.example/cart'
const headers = { client_secret: 'secret' }

function open(props: Partial<WebPageProps> = {}) {
  const ref = createRef<WebPageHandle>()
  render(<WebPage ref={ref} address={address} headers={headers} {...props} />)
  return ref
}

/** Whether the page may lead there */
function leadTo(url: string, isTopFrame = true) {
  let may: boolean | undefined
  act(() => {
    may = view.onShouldStartLoadWithRequest?.({ url, isTopFrame } as never)
  })
  return may
}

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
  open().current?.post('"</script>', sites)
  receiver.removeEventListener('message', listen)
  expect(heard).toEqual(Array(times).fill('"</script>'))
})

test('what a page is asked for with does not go on to another site', () => {
  const page = open()
  expect(view.source).toEqual({ uri: address, headers })
  expect(leadTo('https://ads.example/', false)).toBe(true)
  expect(leadTo('https://shop.example/login')).toBe(true)
  act(() => view.onLoad?.({ nativeEvent: { url: address } } as never))
  expect(leadTo('https://other.example/')).toBe(true)
  page.current?.reload()
  expect(leadTo('https://other.example/')).toBe(false)
  expect(view.source).toEqual({ uri: 'https://other.example/' })
  expect(leadTo('https://other.example/')).toBe(true)
})

test('a page leads on only where it may, and to other apps', () => {
  jest.spyOn(window, 'open').mockReturnValue(null)
  open({ mayOpen: url => !url.includes('other') })
  expect(leadTo('https://other.example/')).toBe(false)
  expect(leadTo('mailto:help@shop.example')).toBe(false)
  expect(bench.calls('openAddress').map(({ args }) => args[0])).toEqual([
    'mailto:help@shop.example',
  ])
})
