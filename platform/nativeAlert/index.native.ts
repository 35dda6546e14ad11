import { Alert } from 'react-native'
import type { NativeAlert } from './contract'

export const showNativeAlert: NativeAlert = (title, message) =>
  Alert.alert(title, message, [{ text: 'OK' }])
