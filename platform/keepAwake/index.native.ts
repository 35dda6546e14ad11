import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake'
import type { KeepAwake } from './contract'

let count = 0

export const keepAwake: KeepAwake = () => {
  count += 1
  const tag = `pelto-${count}`
  // A phone that cannot do it only goes dark, as it does at any other time.
  const lit = activateKeepAwakeAsync(tag).catch(() => {})
  return { remove: () => void lit.then(() => deactivateKeepAwake(tag)).catch(() => {}) }
}
