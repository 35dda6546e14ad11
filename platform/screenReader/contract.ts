type Role = 'tab' | 'combobox'

export type ScreenReader = {
  /** The role of what is pressed. Where a phone has no name for it, people still hear that it is a button. */
  roleOf: (role: Role) => Role | 'button'
  /**
   * Says a text on phones: once it has finished what it says already, or `atOnce`.
   * A phone without a screen reader stays silent.
   */
  say: (text: string, atOnce?: boolean) => void
  /** Makes an element say its own changes where nothing else does. */
  live: (atOnce?: boolean) => { 'aria-live'?: 'polite' | 'assertive' }
}
