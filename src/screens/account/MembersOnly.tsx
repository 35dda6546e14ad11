import { PageSignInPrompt } from '@qv/mobile-ui/loginPrompt/PageSignInPrompt'
import { SignInAgain } from '@qv/mobile-ui/loginPrompt/SignInAgain'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { useBrokenSession } from '@qv/services/signIn/brokenSession'
import type { ReactNode } from 'react'

/** Whether the provider has ended somebody's session, and nobody else has come since */
export function useIsAway(): boolean {
  const hasOwner = useBrokenSession(s => s.owner !== undefined)
  return useAuthStore(s => !s.user) && hasOwner
}

/** In place of what belongs to somebody's account */
export function SignInForAccount() {
  const again = useSharedText(
    'begunAfterSignIn',
    'Your sign-in has run out. Once you’re back, you can go on here where you left off.',
  )
  return useIsAway() ? (
    <SignInAgain label="account" message={again} />
  ) : (
    <PageSignInPrompt label="account" />
  )
}

/** Shows its content to the signed-in person, and a prompt to sign in to everybody else. */
export const MembersOnly = ({ children }: { children: ReactNode }) =>
  useAuthStore(s => Boolean(s.user)) ? children : <SignInForAccount />
