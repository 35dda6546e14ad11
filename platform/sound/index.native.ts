import {
  type AudioPlayer,
  type AudioStatus,
  createAudioPlayer,
  setAudioModeAsync,
} from 'expo-audio'
import type { Sound } from './contract'

export type { Sound, SoundPlayer } from './contract'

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
    setAudioModeAsync({ playsInSilentMode: true }).catch((error: unknown) =>
      console.warn('The sound category was not set', error),
    )
  },
  async load(name) {
    const player = createAudioPlayer(files[name])
    try {
      if (!player.isLoaded) await until(player, status => status.isLoaded)
    } catch (error) {
      player.remove()
      throw error
    }
    return {
      play() {
        const ended = until(player, status => status.didJustFinish)
        player.play()
        return ended
      },
      release: () => player.remove(),
    }
  },
}
