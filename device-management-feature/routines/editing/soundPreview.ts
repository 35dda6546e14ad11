import type { SoundPlayer } from '@qv/platform/sound'

export type PreviewState = 'stopped' | 'loading' | 'playing' | 'paused' | 'failed'

type Options = {
  load: (address: string) => Promise<SoundPlayer>
  onChange: (state: PreviewState) => void
  logError: (error: unknown) => void
}

/** Plays one sound at a time. One that has loaded after another was chosen does not play. */
export function createSoundPreview({ load, onChange, logError }: Options) {
  let current: { player?: SoundPlayer } | undefined
  let state: PreviewState = 'stopped'

  function become(next: PreviewState) {
    if (next === state) return
    state = next
    onChange(next)
  }

  function release() {
    current?.player?.release()
    current = undefined
  }

  async function attempt(asked: typeof current, step: () => Promise<void>) {
    try {
      await step()
    } catch (error) {
      // `play` also rejects if the sound is paused or released before it begins.
      if (current !== asked || state === 'paused') return
      logError(error)
      release()
      become('failed')
    }
  }

  function play(player: SoundPlayer) {
    become('playing')
    return player.play()
  }

  function stop() {
    release()
    become('stopped')
  }

  return {
    stop,

    start(address: string) {
      release()
      const asked: typeof current = {}
      current = asked
      become('loading')
      return attempt(asked, async () => {
        const player = await load(address)
        if (current !== asked) return player.release()
        asked.player = player
        await play(player)
      })
    },

    /** Pauses the sound, or goes on with it. One that is still loading is given up. */
    async toggle() {
      const player = current?.player
      if (!player) return stop()
      if (state === 'paused') return attempt(current, () => play(player))
      player.pause()
      become('paused')
    },
  }
}
