export type SoundPlayer = {
  play(): Promise<void>
  release(): void
}
export type Sound = {
  setCategory(category: 'Playback'): void
  /** Resolves once the sound has loaded; rejects when it cannot be. */
  load(name: 'chaching'): Promise<SoundPlayer>
}
