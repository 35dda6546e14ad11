import { setHostedOktaSignInActive } from '@pelto/globalVariables/globalStore'
import { LoginPromptModal } from '@qv/mobile-ui'
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { View } from 'react-native'
import { useSignInTexts } from './useSignInTexts'

/** Without content the shared texts stand in. */
type Props = { message?: string; signUpLabel?: string; signInLabel?: string }

/** Asks a visitor to sign in or to sign up, below the cards. */
export function SignInPrompt(props: Props) {
  const text = useSignInTexts()
  const {
    message = text('loginPromptMessage'),
    signUpLabel = text('signUp'),
    signInLabel = text('signIn'),
  } = props
  const [height, setHeight] = useState(0)
  // Who comes back from the provider's sign-in page does not return to the app. That ends with the
  // prompt, else the app would never check again for maintenance and another user. The cards' own
  // prompts only come up while this one is here, so it speaks for them too.
  useFocusEffect(
    useCallback(() => {
      setHostedOktaSignInActive(true)
      return () => setHostedOktaSignInActive(false)
    }, []),
  )
  return (
    // While the prompt waits for the sign-in it is empty, and the page keeps its length.
    <View
      style={{ minHeight: height }}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      <LoginPromptModal
        showInLine
        testIdentifier="myProfile"
        loginPromptMessage={message}
        sign_up={signUpLabel}
        sign_in={signInLabel}
      />
    </View>
  )
}
