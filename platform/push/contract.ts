/*
 * Types for the push service: the settings it takes off with, its events by name with what each
 * carries, and its calls. The name given to `on` decides what the listener receives.
 */
import type { Removable } from '../removable'

export type PushEvent = {
  pushPayload: { alert: string; title?: string; extras: Record<string, string> }
}
export type TakeOffSettings = {
  default: { appSecret: string; appKey: string }
  site: string
  urlAllowList: string[]
}
export type PushEvents = {
  optInStatus: Record<string, unknown>
  pushReceived: PushEvent
  /** A tap may have started the app: both of its events wait until somebody listens. */
  notificationResponse: PushEvent
  deepLink: { deepLink: string }
}

/** The push service's SDK. */
export type Push = {
  takeOff(settings: TakeOffSettings): Promise<boolean>
  setUserNotificationsEnabled(enabled: boolean): Promise<void>
  setAutobadgeEnabled(enabled: boolean): void
  setForegroundPresentationOptions(options: string[]): void
  setBadgeNumber(count: number): Promise<void>
  identify(namedUser: string): Promise<void>
  getNamedUserId(): Promise<string | null>
  resetContact(): Promise<void>
  /**
   * With "deepLink", for example, the listener gets `{ deepLink: string }`. Removing what is
   * returned ends the listening.
   */
  on<E extends keyof PushEvents>(event: E, listener: (event: PushEvents[E]) => void): Removable
}
