import type { Removable } from '../removable'

export type InAppMessageData = Record<string, unknown> & {
  ins_dl_url_scheme?: string
  data?: Record<string, unknown> & { ins_dl_url_scheme?: string }
}

/** The in-app marketing service's SDK. */
export type InAppMessages = {
  start(
    partnerName: string,
    appGroup: string,
    callback: (type: number, data: InAppMessageData) => void,
  ): void
  restart(partnerName: string): void
  registerWithQuietPermission(quiet: boolean): void
  setForegroundPushView(shown: boolean): void
  login(identifiers: Record<string, string>, callback?: (insiderId: string) => void): void
  logout(): void
  /** The app-wide native event "NOTIFICATION_OPEN". */
  onNotificationOpen(listener: (event: InAppMessageData) => void): Removable
  /** Android's own notification module; undefined where there is none. */
  androidNotifications():
    | { on(event: string, listener: (event: InAppMessageData) => void): Removable }
    | undefined
}
