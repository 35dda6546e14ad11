/** What every listener is handed back as. */
export type Removable = { remove(): void }
