import type { Removable } from '../removable'

/** Keeps the phone's screen lit until what it gives back is removed. */
export type KeepAwake = () => Removable
