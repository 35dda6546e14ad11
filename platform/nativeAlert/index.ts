import { record } from '../bench/hub'
import type { NativeAlert } from './contract'

/** The browser's dialog has no title of its own. */
export const showNativeAlert: NativeAlert = (title, message) => {
  record('nativeAlert', 'show', title, message)
  window.alert([title, message].filter(Boolean).join('\n\n'))
}
