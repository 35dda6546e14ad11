export type ScreenReader = {
  /**
   * Says a text on phones: once it has finished what it says already, or `atOnce`.
   * A phone without a screen reader stays silent.
   */
  say: (text: string, atOnce?: boolean) => void
  /** Makes an element say its own changes where nothing else does. */
  live: (atOnce?: boolean) => { 'aria-live'?: 'polite' | 'assertive' }
}
