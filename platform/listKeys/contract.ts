/**
 * Tells of the keys that are pressed while a list is in view, by their names in browsers, for those
 * who choose without touching it. What `press` takes does nothing else.
 */
export type UseListKeys = (press: (key: string) => boolean) => void
