/*
 * Describes how the app's state is read and followed on each platform.
 */
import type { Removable } from '../removable'

export type AppStateName = 'active' | 'inactive' | 'background'

export type AppState = {
  readonly current: AppStateName
  onChange(listener: (state: AppStateName) => void): Removable
}
