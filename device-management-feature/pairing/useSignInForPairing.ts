/*
 * Prompts for a new sign-in when a session has broken during a pairing, as soon as the screen is
 * in view and no firmware is being written.
 */
import { askToSignIn } from '@qv/mobile-ui/loginPrompt/askToSignIn'
import { useIsScreenInView } from '@qv/mobile-ui/navigation'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { toldOfBrokenSession, useBrokenSession } from '@qv/services/signIn/brokenSession'
import { useOpener } from '@qv/services/signIn/useOpener'
import { useEffect, useEffectEvent } from 'react'

/**
 * When the provider ends somebody's session in the middle of a pairing, that begins anew: this says why.
 * While `isWriting` firmware, it waits.
 */
export function useSignInForPairing(isWriting: boolean) {
  const isAway = useOpener() === 'away'
  const isUntold = useBrokenSession(s => s.isUntold)
  const isInView = useIsScreenInView()
  const title = useSharedText('signInAgainTitle', 'Please sign in again')
  const signInLabel = useSharedText('signIn', 'Sign in')
  const message = useSharedText(
    'pairingAfterSignIn',
    'Your sign-in has run out. Once you’re back, you can go on with your device.',
  )
  // A session that breaks during a firmware write is not lost: `isUntold` keeps it, and this turns
  // true once `isWriting` ends.
  const isDue = isAway && isUntold && isInView && !isWriting
  // An effect event reads the latest texts without being a dependency, so a text that arrives late
  // does not prompt a second time.
  const ask = useEffectEvent(() => {
    toldOfBrokenSession()
    askToSignIn({ label: 'devicePairing', title, message, signInLabel, withSignUp: false })
  })
  useEffect(() => {
    if (isDue) ask()
  }, [isDue])
}
