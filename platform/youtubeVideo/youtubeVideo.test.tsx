/*
 * Checks the web YouTubeVideo with messages sent in the player's name and with fake timers in
 * place of real waiting. play() renders it and notes each callback in `told`, so one list shows
 * what was called and in which order.
 */
import { act, cleanup, render, screen } from '@testing-library/react'
import { YouTubeVideo } from '.'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

function play() {
  const told: string[] = []
  render(
    <YouTubeVideo
      videoId="a&b"
      accessibilityLabel="First steps"
      onReady={() => told.push('ready')}
      onEnd={() => told.push('end')}
      onFailure={reason => told.push(reason)}
    />,
  )
  const frame = screen.getByTitle<HTMLIFrameElement>('First steps')
  const tell = (message: unknown, origin = 'https://www.youtube-nocookie.com') =>
    act(() => {
      const data = JSON.stringify(message)
      const { contentWindow: source } = frame
      window.dispatchEvent(new MessageEvent('message', { data, origin, source }))
    })
  return { frame, tell, told }
}

test('the player is seen once it is there, and tells when the video ends', () => {
  const { frame, tell, told } = play()
  expect(new URL(frame.src).pathname).toBe('/embed/a%26b')
  // The right frame with the wrong origin: the message must change nothing.
  tell({ event: 'onReady' }, 'https://elsewhere.example')
  expect(frame.style.opacity).toBe('0')
  tell({ event: 'onReady' })
  expect(frame.style.opacity).toBe('1')
  tell({ event: 'onStateChange', info: 1 })
  expect(told).toEqual(['ready'])
  tell({ event: 'onStateChange', info: 0 })
  // Far beyond the hook's ten seconds; being ready has cleared that timer, so no failure follows.
  act(() => jest.advanceTimersByTime(60_000))
  expect(told).toEqual(['ready', 'end'])
})

test('a video that may not be shown here, and a player that does not come, have failed', () => {
  const forbidden = play()
  forbidden.tell(null)
  forbidden.tell({ event: 'onError', info: 150 })
  expect(forbidden.told).toEqual(['YouTube reports error 150'])
  // Otherwise two frames would bear the same title, and getByTitle would throw.
  cleanup()
  const { told } = play()
  act(() => jest.advanceTimersByTime(20_000))
  expect(told).toEqual(['YouTube has not answered'])
})
