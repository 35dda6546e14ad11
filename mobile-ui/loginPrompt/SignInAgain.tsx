import { useSharedText } from '@qv/services/cms/useSharedText'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { toldOfBrokenSession } from '@qv/services/signIn/brokenSession'
import { useEffect } from 'react'
import { useAnnounced } from '../base/useAnnounced'
import { useIsScreenInView } from '../navigation'
import { PageSignInPrompt } from './PageSignInPrompt'

type Props = {
  /** Begins the prompt's test identifier */
  label: string
  /** What people find again once they have signed in */
  message: string
}

/**
 * Asks somebody whose session the provider has ended to sign in again, as the part of a page where they
 * will find what is theirs. No other page asks them then.
 */
export function SignInAgain({ label, message }: Props) {
  const isInView = useIsScreenInView()
  useEffect(() => {
    if (isInView) toldOfBrokenSession()
  }, [isInView])
  // Whoever has signed in meanwhile waits here for their record.
  const isSignedIn = useAuthStore(s => s.isAuthenticated)
  useAnnounced(isInView && !isSignedIn ? message : undefined)
  return (
    <PageSignInPrompt
      label={label}
      message={message}
      signInLabel={useSharedText('signIn', 'Sign in')}
      withSignUp={false}
    />
  )
}
