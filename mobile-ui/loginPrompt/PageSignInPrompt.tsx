import { useAuthStore } from '@qv/services/signIn/authStore'
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { Spinner } from '../base/Spinner'
import { LoginPromptModal } from './LoginPromptModal'
import { useSignInTexts } from './useSignInTexts'

type Props = {
  /** Begins the prompt's test identifier */
  label: string
  /** The page's own words */
  message?: string
  signUpLabel?: string
  signInLabel?: string
  /** False for somebody who has an account */
  withSignUp?: boolean
}

/** Somebody has signed in, and their record is on its way. */
function useIsArriving() {
  const isUnknown = useAuthStore(s => s.isAuthenticated && !s.user)
  const [hasFailed, setFailed] = useState(false)
  useEffect(() => {
    if (!isUnknown) return
    setFailed(false)
    const { getUser } = useAuthStore.getState()
    getUser().then(
      user => setFailed(!user),
      () => setFailed(true),
    )
  }, [isUnknown])
  return isUnknown && !hasFailed
}

/** Asks a visitor to sign in or to sign up, as a part of a page. */
export function PageSignInPrompt({
  label,
  message,
  signUpLabel,
  signInLabel,
  withSignUp = true,
}: Props) {
  const [height, setHeight] = useState(0)
  const texts = useSignInTexts()
  const isArriving = useIsArriving()
  return (
    // While the prompt waits for the sign-in it is empty, and what is below it stays in its place.
    <View
      style={{ minHeight: height }}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      {isArriving ? (
        <Spinner size="xl" />
      ) : (
        <LoginPromptModal
          showInLine
          testIdentifier={label}
          loginPromptMessage={message || texts.message}
          sign_up={withSignUp ? signUpLabel || texts.signUp : ''}
          sign_in={signInLabel || texts.signIn}
        />
      )}
    </View>
  )
}
