/*
 * Plays sounds in a browser, with an audio element of its own for each loaded sound. `load` waits
 * until the element can play through, and the player it returns steers that element and records
 * each call. `settled` turns the element's events into promises, for loading as for the end of a
 * sound.
 */
import { record } from '../bench/hub'
import type { Sound } from './contract'

export type { Sound, SoundPlayer, SoundSource } from './contract'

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
  async load(source) {
    const { address, repeats = false } = source === 'chaching' ? { address: files[source] } : source
    const name = source === 'chaching' ? source : address
    const audio = new Audio()
    // The answer is an empty string when the type cannot be played.
    if (!audio.canPlayType('audio/wav')) throw new Error('Nothing here can play a wav file')
    // Listens before the address is set, so that neither event is missed.
    const loaded = settled(audio, 'canplaythrough')
    audio.loop = repeats
    audio.src = address
    await loaded
    return {
      async play() {
        record('sound', 'play', name)
        // A looping element has no "ended" event, so waiting for it would never finish.
        if (repeats) return audio.play()
        const ended = settled(audio, 'ended')
        await audio.play()
        await ended
      },
      pause() {
        record('sound', 'pause', name)
        audio.pause()
      },
      release() {
        record('sound', 'release', name)
        audio.pause()
        audio.removeAttribute('src')
      },
    }
  },
}
