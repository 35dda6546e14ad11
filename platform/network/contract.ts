/*
 * The connection as it is now, and word of its changes.
 */
import type { Removable } from '../removable'

export type Network = {
  readonly online: boolean
  onChange(listener: (online: boolean) => void): Removable
}
