import { act, render } from '@testing-library/react'
import { Video } from './index.native'

const mockPlayer = {
  isPlaying: true,
  addListener: () => ({ remove() {} }),
  play() {
    mockPlayer.isPlaying = true
  },
}

jest.mock('expo-video', () => ({
  useVideoPlayer: () => mockPlayer,
  VideoView: () => null,
}))

test.each([
  ['one without controls goes on', { hasControls: false }, true],
  ['one with controls leaves that to them', {}, false],
])('after the phone has paused a video out of view, %s', (_, props, isPlaying) => {
  render(<Video address="https://example.com/film.mp4" onFailure={() => {}} {...props} />)
  act(() => bench.appState('background'))
  mockPlayer.isPlaying = false
  act(() => bench.appState('active'))
  expect(mockPlayer.isPlaying).toBe(isPlaying)
})
