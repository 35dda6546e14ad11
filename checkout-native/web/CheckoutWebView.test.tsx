/*
 * Tests which addresses `CheckoutWebView` lets open, when it goes back, and which pages get
 * headers and are heard. A mock stands in for the platform's web page and keeps its latest props
 * in `page`; the tests call those props as the platform would and look at what reaches the owner.
 * Something must therefore be rendered before `page` is used.
 */
import type { WebPageHandle, WebPageProps } from '@qv/platform/webPage'
import { setConfigurations } from '@qv/services/configuration/configurationStore'
import { renderScreens } from '@qv/testing/renderScreens'
import { act } from '@testing-library/react'
import { createRef, type RefObject } from 'react'
import { useConfigStore } from '../services/configuration/configStore'
import { CheckoutWebView, type CheckoutWebViewHandle } from './CheckoutWebView'

let page: WebPageProps
const goBack = jest.fn()

/**
 * The name has to begin with `mock`: Jest lifts `jest.mock` above the imports, and its factory may
 * use outer names only with that prefix.
 */
function mockWebPage({ ref, ...props }: WebPageProps & { ref: RefObject<Partial<WebPageHandle>> }) {
  page = props
  ref.current = { goBack }
  return null
}
jest.mock('@qv/platform/webPage', () => ({ WebPage: mockWebPage }))

const site = 'https://shop.example/order'

function open() {
  jest.spyOn(console, 'info').mockImplementation()
  jest.spyOn(window, 'open').mockReturnValue(null)
  setConfigurations({ WEBVIEW_INTERNAL_URLS: ['shop.example/order'] })
  const ref = createRef<CheckoutWebViewHandle>()
  const didUpdateTitle = jest.fn()
  renderScreens({ Page: <CheckoutWebView ref={ref} url={site} didUpdateTitle={didUpdateTitle} /> })
  return { ref, didUpdateTitle }
}
afterEach(() => jest.restoreAllMocks())

// Being internal is not enough: `/order/terms.pdf` contains the internal part but also `.pdf`, so
// it is refused and not handed on either. The same file on another site goes outside, since the
// endings are looked at for internal addresses only.
test.each([
  [`${site}/pay`, 'in the app'],
  [`${site}/terms.pdf`, 'nowhere'],
  [`${site}?message=success`, 'nowhere'],
  [`${site}/card?errors=true`, 'nowhere'],
  ['https://other.example/terms.pdf', 'outside'],
])('the page %s opens %s', (address, place) => {
  open()
  act(() => expect(page.mayOpen?.(address)).toBe(place === 'in the app'))
  const outside = bench.calls('openAddress').map(({ args }) => args[0])
  expect(outside).toEqual(place === 'outside' ? [address] : [])
})

test('it goes back only where the page says that it can, and tells its owner', () => {
  const { ref, didUpdateTitle } = open()
  const state = { address: site, title: 'Order', isLoading: false, canGoForward: false }
  ref.current?.goBack()
  act(() => page.onStateChange?.({ ...state, canGoBack: false }))
  ref.current?.goBack()
  expect(goBack).not.toHaveBeenCalled()
  act(() => page.onStateChange?.({ ...state, canGoBack: true }))
  // A state without an address is dropped whole. The `canGoBack: true` before it still holds, so
  // the next `goBack` gets through, and of three states only two report a title.
  act(() => page.onStateChange?.({ ...state, address: '', canGoBack: false }))
  ref.current?.goBack()
  expect(goBack).toHaveBeenCalledTimes(1)
  expect(didUpdateTitle.mock.calls).toEqual([['Order'], ['Order']])
})

test.each([
  ['https://maker.example/cart', 'gets', 'is heard'],
  ['https://landing.example/paid', 'lacks', 'is heard'],
  [`${site}/pay`, 'lacks', 'is not heard'],
])('the page %s %s the headers and %s', async (url, credentials, say) => {
  jest.spyOn(console, 'info').mockImplementation()
  setConfigurations({ ORVANTA_URL: 'https://maker.example', WEBVIEW_INTERNAL_URLS: ['https://'] })
  // The shop has moved since the app started.
  useConfigStore.setState({ mrlMarkets: { Webview_Base_URL: 'https://landing.example/' } })
  const hear = jest.fn()
  const headers = { client_secret: 'secret' }
  const view = <CheckoutWebView url={url} headers={async () => headers} nativeEventHandler={hear} />
  renderScreens({ Page: view })
  // Lets the promise of `headers` settle, so that the props read next are those of the finished
  // render.
  await act(async () => {})
  expect(page.headers).toEqual(credentials === 'gets' ? headers : undefined)
  page.onMessage?.({ text: '{}', address: url })
  expect(hear).toHaveBeenCalledTimes(say === 'is heard' ? 1 : 0)
})
