import { Alert } from 'react-native'
import type { NativeAlert } from './contract'

export const showNativeAlert: NativeAlert = (title, message, button = { text: 'OK' }) =>
  Alert.alert(title, message, [button])
