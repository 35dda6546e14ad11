import {
  type AudioPlayer,
  type AudioStatus,
  createAudioPlayer,
  setAudioModeAsync,
} from 'expo-audio'
import { phone } from '../phone'
import type { Sound } from './contract'

export type { Sound, SoundPlayer, SoundSource } from './contract'

const files = { chaching: require('./chaching.wav') as number }

const until = (player: AudioPlayer, isReached: (status: AudioStatus) => boolean) =>
  new Promise<void>((resolve, reject) => {
    const subscription = player.addListener('playbackStatusUpdate', status => {
      if (!status.error && !isReached(status)) return
      subscription.remove()
      if (status.error) reject(new Error(status.error))
      else resolve()
    })
  })

export const sound: Sound = {
  setCategory() {
    // Android plays sounds anyway, and would turn on its loudspeaker here, also during a call.
    if (phone.platform === 'android') return
    setAudioModeAsync({ playsInSilentMode: true }).catch((error: unknown) =>
      console.warn('The sound category was not set', error),
    )
  },
  async load(source) {
    const { address, repeats = false } = source === 'chaching' ? { address: files[source] } : source
    const player = createAudioPlayer(address)
    try {
      if (!player.isLoaded) await until(player, status => status.isLoaded)
    } catch (error) {
      player.release()
      throw error
    }
    player.loop = repeats
    return {
      async play() {
        // One that has ended stays at its end.
        if (player.duration > 0 && player.currentTime >= player.duration) await player.seekTo(0)
        const ended = repeats ? undefined : until(player, status => status.didJustFinish)
        player.play()
        await ended
      },
      pause: () => player.pause(),
      // Its `remove` lets it play on until the memory is cleared.
      release: () => player.release(),
    }
  },
}
