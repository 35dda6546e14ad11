/*
 * Keeps secrets in expo-secure-store, behind `forThisInstall`, which first clears what an earlier
 * install left there.
 */
import * as SecureStore from 'expo-secure-store'
import { forThisInstall } from './forThisInstall'

export { firstStartKey } from './forThisInstall'

export const secureStorage = forThisInstall({
  getItem: key => SecureStore.getItemAsync(key),
  setItem: (key, value) => SecureStore.setItemAsync(key, value),
  removeItem: key => SecureStore.deleteItemAsync(key),
})
