import { PageSignInPrompt } from '@qv/mobile-ui/loginPrompt/PageSignInPrompt'
import { SignInAgain } from '@qv/mobile-ui/loginPrompt/SignInAgain'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { useIsOwnerAway } from '@qv/services/signIn/brokenSession'
import type { ReactNode } from 'react'

type Prompt = {
  /** What people have begun on the page waits for them. */
  hasBegun?: boolean
}

/** In place of what belongs to somebody's account */
export function SignInForAccount({ hasBegun = false }: Prompt) {
  const title = useSharedText('signInAgainTitle', 'Please sign in again')
  const aboutBegun = useSharedText(
    'begunAfterSignIn',
    'Your sign-in has run out. Once you’re back, you can go on here where you left off.',
  )
  return useIsOwnerAway() ? (
    <SignInAgain label="account" message={hasBegun ? aboutBegun : title} />
  ) : (
    <PageSignInPrompt label="account" />
  )
}

/** Shows its content to the signed-in person, and a prompt to sign in to everybody else. */
export const MembersOnly = ({ children, ...prompt }: Prompt & { children: ReactNode }) =>
  useAuthStore(s => Boolean(s.user)) ? children : <SignInForAccount {...prompt} />
