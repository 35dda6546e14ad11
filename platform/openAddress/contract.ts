/** Opens an address outside the app; rejects when nothing can open it. */
export type OpenAddress = (address: string) => Promise<void>
