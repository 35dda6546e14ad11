/*
 * Hands listeners to React Native, which asks the latest first and stops at true.
 */
import { BackHandler } from 'react-native'
import type { BackKey } from './contract'

export const backKey: BackKey = {
  onPress: listener => BackHandler.addEventListener('hardwareBackPress', listener),
}
