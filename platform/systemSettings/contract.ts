/** Pages of the phone's settings. Each call rejects when its page cannot be opened. */
export type SystemSettings = {
  /** The page of this app, with its permissions. */
  openApp(): Promise<void>
  openBluetooth(): Promise<void>
}
