import { askToSignIn } from '@qv/mobile-ui/loginPrompt/askToSignIn'
import { useIsScreenInView } from '@qv/mobile-ui/navigation'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { toldOfBrokenSession, useBrokenSession } from '@qv/services/signIn/brokenSession'
import { useEffect, useEffectEvent } from 'react'

/**
 * For what a person finds without their devices when the provider has ended their session: asks them to
 * sign in again, once. While the page `hasToWait`, as for a device at work, it is silent.
 */
export function useSignInForDevices(hasToWait = false) {
  const isUntold = useBrokenSession(s => s.isUntold)
  const isInView = useIsScreenInView()
  const title = useSharedText('signInAgainTitle', 'Please sign in again')
  const signInLabel = useSharedText('signIn', 'Sign in')
  const message = useSharedText(
    'devicesAfterSignIn',
    'Your sign-in has run out. Once you’re back, you can go on with your device.',
  )
  const isDue = isUntold && isInView && !hasToWait
  const ask = useEffectEvent(() => {
    toldOfBrokenSession()
    askToSignIn({ label: 'devices', title, message, signInLabel, withSignUp: false })
  })
  useEffect(() => {
    if (isDue) ask()
  }, [isDue])
}
