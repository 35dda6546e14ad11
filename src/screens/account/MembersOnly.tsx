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

/** In place of what belongs to somebody's account. `again` is for whom the provider has signed out. */
export function SignInForAccount({ again }: { again?: string }) {
  const title = useSharedText('signInAgainTitle', 'Please sign in again')
  return useIsAway() ? (
    <SignInAgain label="account" message={again ?? title} />
  ) : (
    <PageSignInPrompt label="account" />
  )
}

/** Shows its content to the signed-in person, and a prompt to sign in to everybody else. */
export const MembersOnly = ({ children }: { children: ReactNode }) =>
  useAuthStore(s => Boolean(s.user)) ? children : <SignInForAccount />
