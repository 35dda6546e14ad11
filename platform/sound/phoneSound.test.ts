import { sound } from './index.native'

/** The library's players: each is heard until it is paused or its memory is cleared. */
const mockHeard = new Set<object>()

const mockSetMode = jest.fn(async () => {})

jest.mock('expo-audio', () => ({
  setAudioModeAsync: () => mockSetMode(),
  createAudioPlayer: () => ({
    isLoaded: true,
    duration: 0,
    addListener: () => ({ remove() {} }),
    play() {
      mockHeard.add(this)
    },
    pause() {
      mockHeard.delete(this)
    },
    /** Only takes it off the library's list. */
    remove() {},
    release() {
      mockHeard.delete(this)
    },
  }),
}))

test('a sound that nobody needs any more falls silent', async () => {
  const player = await sound.load({ address: 'https://example.com/waves.mp3', repeats: true })
  await player.play()
  expect(mockHeard.size).toBe(1)
  player.release()
  expect(mockHeard.size).toBe(0)
})

test.each([
  ['ios', 'is told that sounds play in silent mode', 1],
  ['android', 'keeps its loudspeaker as it is', 0],
] as const)('%s %s', (platform, _, times) => {
  bench.phone({ platform })
  sound.setCategory('Playback')
  expect(mockSetMode).toHaveBeenCalledTimes(times)
  mockSetMode.mockClear()
})
