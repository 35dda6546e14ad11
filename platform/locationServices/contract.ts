/**
 * The phone's switch for finding out where it is. Android up to 11 finds Bluetooth devices only
 * while it is on.
 */
export type LocationServices = {
  /**
   * Has the phone ask the person where they are off, and tells whether they are on then. Rejects when
   * the phone fails.
   */
  askToSwitchOn(): Promise<boolean>
}
