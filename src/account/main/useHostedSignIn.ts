import { setHostedOktaSignInActive } from '@pelto/globalVariables/globalStore'
import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'

/**
 * Says that the person may come back from the provider's sign-in page, which is no return to the
 * app. It ends with the prompt and whenever the screen is left, else the app would never check
 * again for maintenance and another user.
 */
export function useHostedSignIn(promptIsShown: boolean) {
  useFocusEffect(
    useCallback(() => {
      if (!promptIsShown) return
      setHostedOktaSignInActive(true)
      return () => setHostedOktaSignInActive(false)
    }, [promptIsShown]),
  )
}
