/*
 * Runs the phone's video component against a mocked expo-video, with one player and one view
 * shared by all cases. The tests play the phone's part: they change the app's state or call the
 * player's listeners by hand.
 */
import { act, render } from '@testing-library/react'
import { useImperativeHandle as mockHandle, type Ref } from 'react'
import { Video } from './index.native'

/**
 * By event name; a later render replaces the listener of an earlier one.
 */
const mockListeners: Record<string, () => void> = {}
const mockView = { exitFullscreen: jest.fn() }

const mockPlayer = {
  isPlaying: true,
  addListener(event: string, listener: () => void) {
    mockListeners[event] = listener
    return { remove() {} }
  },
  play() {
    mockPlayer.isPlaying = true
  },
}

jest.mock('expo-video', () => ({
  useVideoPlayer: () => mockPlayer,
  VideoView({ ref }: { ref: Ref<typeof mockView> }) {
    // Fills the component's ref. Left null, `exitFullscreen` would silently never be called.
    mockHandle(ref, () => mockView)
    return null
  },
}))

test.each([
  ['one without controls goes on', { hasControls: false }, true],
  ['one with controls leaves that to them', {}, false],
])('after the phone has paused a video out of view, %s', (_, props, isPlaying) => {
  render(<Video address="https://example.com/film.mp4" onFailure={() => {}} {...props} />)
  act(() => bench.appState('background'))
  // The mock does not pause by itself, so this does what the phone would.
  mockPlayer.isPlaying = false
  act(() => bench.appState('active'))
  expect(mockPlayer.isPlaying).toBe(isPlaying)
})

test.each([
  ['leaves its full screen where its end means something', () => {}, 1],
  ['can be seen again there where it does not', undefined, 0],
])('a video that ends %s', (_, onEnd, times) => {
  // The first case's call would otherwise count in the second, which expects none.
  mockView.exitFullscreen.mockClear()
  render(<Video address="https://example.com/film.mp4" onFailure={() => {}} onEnd={onEnd} />)
  act(() => mockListeners.playToEnd?.())
  expect(mockView.exitFullscreen).toHaveBeenCalledTimes(times)
})
