/**
 * The phone's switch for finding out where it is. Android up to 11 finds Bluetooth devices only
 * while it is on.
 */
export type LocationServices = {
  /**
   * Has the phone ask the person where they are off, and tells whether they are on. Rejects when the
   * phone cannot tell, or cannot ask.
   */
  askToSwitchOn(): Promise<boolean>
}
