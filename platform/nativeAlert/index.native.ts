import { Alert } from 'react-native'
import { untilInView } from '../appState/untilInView'
import type { NativeAlert } from './contract'

/** For an app that is out of view a phone shows none, not even once people come back. */
export const showNativeAlert: NativeAlert = async (title, message, button = { text: 'OK' }) => {
  await untilInView()
  // On Android the next dialog takes the place of this one.
  Alert.alert(title, message, [button], { onDismiss: button.onPress })
}
