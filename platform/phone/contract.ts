import type { Removable } from '../removable'

export type PlatformName = 'ios' | 'android'

/** Facts about the phone and the installed app, to be read at any time. */
export type Phone = {
  readonly platform: PlatformName
  /** Android's API level; 0 on iOS. */
  readonly apiLevel: number
  /** "Pelto" */
  readonly applicationName: string
  /** "1.4.0" */
  readonly version: string
  /** "120" */
  readonly buildNumber: string
  /** Such as "fr-CA" or "fr_CA"; undefined when the phone does not tell. */
  readonly locale: string | undefined
  /** Whether a screen reader reads the app out. */
  readonly screenReader: boolean
  /** Calls the listener each time that somebody turns the screen reader on. */
  onScreenReader(listener: () => void): Removable
}
