import { askToSignIn } from '@qv/mobile-ui/loginPrompt/askToSignIn'
import { useIsScreenInView } from '@qv/mobile-ui/navigation'
import { getCommonStrings } from '@qv/services/cms/commonStrings'
import { toldOfBrokenSession, useBrokenSession } from '@qv/services/signIn/brokenSession'
import { useEffect } from 'react'

/**
 * For the pages that are left of a consultation when the provider has ended somebody's session: it asks
 * them to sign in again, once.
 */
export function useSignInAgain() {
  const isUntold = useBrokenSession(s => s.isUntold)
  const isInView = useIsScreenInView()
  useEffect(() => {
    if (!isUntold || !isInView) return
    toldOfBrokenSession()
    const { signInAgainTitle, signInAgainMessage, signIn } = getCommonStrings()
    askToSignIn({
      label: 'consultation',
      title: signInAgainTitle || 'Please sign in again',
      message:
        signInAgainMessage ||
        'Your sign-in has run out. Once you’re back, you can go on with your answers.',
      signInLabel: signIn || 'Sign in',
      withSignUp: false,
    })
  }, [isUntold, isInView])
}
