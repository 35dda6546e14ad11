import { setHostedOktaSignInActive } from '@pelto/services/globalVariables/globalStore'
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { View } from 'react-native'
import { LoginPromptModal } from './LoginPromptModal'

type Props = {
  /** Begins the prompt's test identifier */
  label: string
  message: string
  signUpLabel: string
  signInLabel: string
}

/** Asks a visitor to sign in or to sign up, as a part of a page. */
export function PageSignInPrompt({ label, message, signUpLabel, signInLabel }: Props) {
  const [height, setHeight] = useState(0)
  // Who comes back from the provider's sign-in page does not return to the app. That ends with the
  // prompt, else the app would never check again for maintenance and another user.
  useFocusEffect(
    useCallback(() => {
      setHostedOktaSignInActive(true)
      return () => setHostedOktaSignInActive(false)
    }, []),
  )
  return (
    // While the prompt waits for the sign-in it is empty, and what is below it stays in its place.
    <View
      style={{ minHeight: height }}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      <LoginPromptModal
        showInLine
        testIdentifier={label}
        loginPromptMessage={message}
        sign_up={signUpLabel}
        sign_in={signInLabel}
      />
    </View>
  )
}
