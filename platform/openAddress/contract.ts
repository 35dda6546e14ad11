export type OpenAddress = {
  /** Opens an address outside the app; rejects when nothing can open it. */
  (address: string): Promise<void>
}
