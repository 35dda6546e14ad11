import { record } from '../bench/hub'
import type { Sound } from './contract'

export type { Sound, SoundPlayer } from './contract'

const files = { chaching: require('./chaching.wav') as string }

/** Resolves with the first of the two events. */
const settled = (audio: HTMLAudioElement, good: string) =>
  new Promise<void>((resolve, reject) => {
    audio.addEventListener(good, () => resolve(), { once: true })
    audio.addEventListener(
      'error',
      () => reject(new Error(audio.error?.message || 'The sound cannot be read')),
      { once: true },
    )
  })

export const sound: Sound = {
  /** A browser has no such choice. */
  setCategory() {},
  async load(name) {
    const audio = new Audio()
    if (!audio.canPlayType('audio/wav')) throw new Error('Nothing here can play a wav file')
    const loaded = settled(audio, 'canplaythrough')
    audio.src = files[name]
    await loaded
    return {
      async play() {
        record('sound', 'play', name)
        const ended = settled(audio, 'ended')
        await audio.play()
        await ended
      },
      release: () => audio.removeAttribute('src'),
    }
  },
}
