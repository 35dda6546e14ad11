/**
 * The phone's switch for finding out where it is. Android up to 11 finds Bluetooth devices only
 * while it is on.
 */
export type LocationServices = {
  /**
   * Asks the person to switch them on where they are off, and tells whether they are on. Rejects
   * with the code "ERR00" when the person leaves them off, and with another when the phone fails.
   */
  promptForEnableLocationIfNeeded(options: { interval: number }): Promise<string | boolean>
}
