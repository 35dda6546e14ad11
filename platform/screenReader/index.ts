import { record } from '../bench/hub'
import type { ScreenReader } from './contract'

/** Browsers watch the elements themselves, so `say` is only written down. */
export const screenReader: ScreenReader = {
  roleOf: role => role,
  say: text => record('screenReader', 'say', text),
  live: atOnce => ({ 'aria-live': atOnce ? 'assertive' : 'polite' }),
}
