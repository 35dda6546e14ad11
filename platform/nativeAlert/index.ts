import { record } from '../bench/hub'
import type { NativeAlert } from './contract'

/** The browser's dialog has no title of its own, and names its button itself. */
export const showNativeAlert: NativeAlert = (title, message, button) => {
  record('nativeAlert', 'show', title, message, ...(button ? [button.text] : []))
  window.alert([title, message].filter(Boolean).join('\n\n'))
  button?.onPress?.()
}
