import type { Removable } from '../removable'

/**
 * The phone's own way back, beside what the screens offer. The listener says whether it has used
 * the press; otherwise the phone leaves the app.
 */
export type BackKey = { onPress(listener: () => boolean): Removable }
