/*
 * Checks the sound preview with loads that end only when a test says so, which lets sounds arrive
 * in another order than they were asked for. A fake player adds its address to a set when it plays
 * and takes it out when paused or released, so the set holds what can be heard at that moment.
 * Reported states are gathered in a list, which shows their order as well as any that were left
 * out.
 */
import type { SoundPlayer } from '@qv/platform/sound'
import { createSoundPreview, type PreviewState } from './soundPreview'

/** Sounds that load when the test says so, and what is heard of them */
function playSounds() {
  const heard = new Set<string>()
  const loading = new Map<string, { resolve: (it: SoundPlayer) => void; reject: () => void }>()
  const states: PreviewState[] = []
  const logError = jest.fn()
  const preview = createSoundPreview({
    // Keeps both ends of the promise under the address, for `settle` to use later. Asking for the
    // same address again replaces the earlier entry.
    load: address =>
      new Promise((resolve, reject) =>
        loading.set(address, { resolve, reject: () => reject(new Error('Not there')) }),
      ),
    onChange: state => states.push(state),
    logError,
  })
  const player = (address: string): SoundPlayer => ({
    play: async () => void heard.add(address),
    pause: () => heard.delete(address),
    release: () => heard.delete(address),
  })
  const settle = async (address: string, how: 'arrives' | 'fails') => {
    if (how === 'arrives') loading.get(address)?.resolve(player(address))
    else loading.get(address)?.reject()
    // Lets the steps that wait for the load run before the test looks at their result.
    await new Promise(process.nextTick)
  }
  return { preview, heard: () => [...heard], settle, states, logError }
}

test('one sound at a time is heard, in whatever order they arrive', async () => {
  const { preview, heard, settle } = playSounds()
  void preview.start('rain')
  void preview.start('harp')
  await settle('harp', 'arrives')
  // The first sound asked for arrives last. It is no longer the current one, so it is released
  // without having played.
  await settle('rain', 'arrives')
  expect(heard()).toEqual(['harp'])
  void preview.start('rain')
  // The new start releases the harp at once, and the second load of the rain has not ended yet.
  expect(heard()).toEqual([])
})

test('a sound that arrives after the page was left is not heard', async () => {
  const { preview, heard, settle, states } = playSounds()
  void preview.start('rain')
  preview.stop()
  await settle('rain', 'arrives')
  expect(heard()).toEqual([])
  expect(states).toEqual(['loading', 'stopped'])
})

test('a sound pauses and goes on', async () => {
  const { preview, heard, settle, states } = playSounds()
  void preview.start('rain')
  await settle('rain', 'arrives')
  await preview.toggle()
  expect(heard()).toEqual([])
  await preview.toggle()
  expect(heard()).toEqual(['rain'])
  expect(states).toEqual(['loading', 'playing', 'paused', 'playing'])
})

test('a sound that cannot be had says so, unless it is no longer wanted', async () => {
  const { preview, settle, states, logError } = playSounds()
  void preview.start('rain')
  void preview.start('harp')
  await settle('rain', 'fails')
  expect(logError).not.toHaveBeenCalled()
  await settle('harp', 'fails')
  expect(logError).toHaveBeenCalledTimes(1)
  // Two starts give one 'loading', because a state that stays the same is not reported again.
  expect(states).toEqual(['loading', 'failed'])
})
