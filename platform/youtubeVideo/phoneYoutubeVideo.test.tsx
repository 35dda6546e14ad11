/*
 * Checks what the native YouTubeVideo asks of its page when the back key is pressed or the app
 * leaves the view. The mocked WebView collects the injected scripts in `asked`, and tell() speaks
 * as the page does, through onMessage.
 */
import { act, render } from '@testing-library/react'
import type { RefObject } from 'react'
import type { WebViewProps } from 'react-native-webview'
import { backKey } from '../backKey'
import { YouTubeVideo } from './index.native'

let view: WebViewProps
/** What the app has the player's page do */
let asked: string[]

function mockWebView({ ref, ...props }: WebViewProps & { ref: RefObject<unknown> }) {
  view = props
  ref.current = { injectJavaScript: (script: string) => asked.push(script) }
  return null
}
jest.mock('react-native-webview', () => ({ WebView: mockWebView }))

const tell = (event: string, info: unknown) =>
  act(() => view.onMessage?.({ nativeEvent: { data: JSON.stringify({ event, info }) } } as never))
/**
 * Here backKey takes a released Escape for a press of the back key.
 */
const pressBack = () =>
  act(() => void window.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' })))

beforeEach(() => {
  asked = []
  render(<YouTubeVideo videoId="abc" onEnd={() => {}} onFailure={() => {}} />)
})

test('the back key leaves the full screen, and the page only after that', () => {
  const leavePage = jest.fn(() => true)
  const presses = backKey.onPress(leavePage)
  tell('onFullScreen', true)
  pressBack()
  expect(asked).toEqual(['document.exitFullscreen(); true'])
  expect(leavePage).not.toHaveBeenCalled()
  // The press alone changes nothing: the page has to report that full screen is over before the
  // next press gets through to leavePage.
  tell('onFullScreen', false)
  pressBack()
  expect(leavePage).toHaveBeenCalled()
  presses.remove()
})

test('nothing is heard of a video while the app is out of view', () => {
  act(() => bench.appState('background'))
  expect(asked).toEqual([expect.stringContaining('pauseVideo')])
})
