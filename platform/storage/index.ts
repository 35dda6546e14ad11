/*
 * Offers AsyncStorage as the app's store, typed by the `TextStore` contract alone.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import type { TextStore } from './contract'

export type { TextStore } from './contract'

export const storage: TextStore = AsyncStorage
