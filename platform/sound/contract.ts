export type SoundPlayer = {
  /** Goes on from where it was paused. Resolves at its end, and at once for one that repeats. */
  play(): Promise<void>
  pause(): void
  release(): void
}
/** One of the app's own, or one from elsewhere */
export type SoundSource = 'chaching' | { address: string; repeats?: boolean }
export type Sound = {
  setCategory(category: 'Playback'): void
  /** Resolves once the sound has loaded; rejects when it cannot be. */
  load(source: SoundSource): Promise<SoundPlayer>
}
