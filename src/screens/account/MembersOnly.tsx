import { PageSignInPrompt } from '@qv/mobile-ui/loginPrompt/PageSignInPrompt'
import { SignInAgain } from '@qv/mobile-ui/loginPrompt/SignInAgain'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { useBrokenSession } from '@qv/services/signIn/brokenSession'
import { type ReactNode, useState } from 'react'

/** Whether the provider has ended somebody's session, and nobody else has come since */
export function useIsAway(): boolean {
  const hasOwner = useBrokenSession(s => s.owner !== undefined)
  return useAuthStore(s => !s.user) && hasOwner
}

/** Whose page is open. It stays theirs while the provider has signed them out: they may be back. */
export function useHeldWhileAway<Person>(now: Person): Person {
  const isAway = useIsAway()
  const [opener, setOpener] = useState(now)
  if (!isAway && opener !== now) setOpener(now)
  return opener
}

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
  return useIsAway() ? (
    <SignInAgain label="account" message={hasBegun ? aboutBegun : title} />
  ) : (
    <PageSignInPrompt label="account" />
  )
}

/** Shows its content to the signed-in person, and a prompt to sign in to everybody else. */
export const MembersOnly = ({ children, ...prompt }: Prompt & { children: ReactNode }) =>
  useAuthStore(s => Boolean(s.user)) ? children : <SignInForAccount {...prompt} />
