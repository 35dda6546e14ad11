import { useSharedText } from '@qv/services/cms/useSharedText'
import { toldOfBrokenSession, useBrokenSession } from '@qv/services/signIn/brokenSession'
import { useEffect, useEffectEvent } from 'react'
import { useIsScreenInView } from '../navigation'
import { askToSignIn } from './askToSignIn'

type Options = {
  /** Begins the prompt's test identifier */
  label: string
  /** What people find again once they have signed in */
  message: string
  /** As for a device at work: it is silent until then. */
  hasToWait?: boolean
}

/**
 * For a page that somebody comes to when the provider has ended their session: asks them to sign in
 * again, once. Gives back what asks once more.
 */
export function useBrokenSessionPrompt({ label, message, hasToWait = false }: Options) {
  const isUntold = useBrokenSession(s => s.isUntold)
  const isInView = useIsScreenInView()
  const title = useSharedText('signInAgainTitle', 'Please sign in again')
  const signInLabel = useSharedText('signIn', 'Sign in')
  const isDue = isUntold && isInView && !hasToWait
  const ask = () => askToSignIn({ label, title, message, signInLabel, withSignUp: false })
  const tell = useEffectEvent(() => {
    toldOfBrokenSession()
    ask()
  })
  useEffect(() => {
    if (isDue) tell()
  }, [isDue])
  return ask
}
