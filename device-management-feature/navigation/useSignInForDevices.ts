import { askToSignIn } from '@qv/mobile-ui/loginPrompt/askToSignIn'
import { useIsScreenInView } from '@qv/mobile-ui/navigation'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { toldOfBrokenSession, useBrokenSession } from '@qv/services/signIn/brokenSession'
import { useEffect, useEffectEvent } from 'react'

/**
 * For what a person finds without their devices when the provider has ended their session: asks them to
 * sign in again, once. While the page `hasToWait`, as for a device at work, it is silent. Gives back what
 * asks once more.
 */
export function useSignInForDevices(hasToWait = false): () => void {
  const isUntold = useBrokenSession(s => s.isUntold)
  const isInView = useIsScreenInView()
  const title = useSharedText('signInAgainTitle', 'Please sign in again')
  const signInLabel = useSharedText('signIn', 'Sign in')
  const message = useSharedText(
    'devicesAfterSignIn',
    'Your sign-in has run out. Once you’re back, you can go on with your device.',
  )
  const isDue = isUntold && isInView && !hasToWait
  const ask = () =>
    askToSignIn({ label: 'devices', title, message, signInLabel, withSignUp: false })
  const tell = useEffectEvent(() => {
    toldOfBrokenSession()
    ask()
  })
  useEffect(() => {
    if (isDue) tell()
  }, [isDue])
  return ask
}
