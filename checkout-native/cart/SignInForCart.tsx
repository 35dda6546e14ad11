import { SignInAgain } from '@qv/mobile-ui/loginPrompt/SignInAgain'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { useBrokenSession } from '@qv/services/signIn/brokenSession'

/** The provider has ended the session of whoever had a cart here, and nobody has signed in since. */
export function useHasSessionEnded(): boolean {
  const hasOwner = useBrokenSession(s => s.owner !== undefined)
  const isSignedIn = useAuthStore(s => s.isAuthenticated)
  return hasOwner && !isSignedIn
}

/** Tells them where their cart is. What stands beside it is a visitor's. */
export function SignInForCart() {
  const message = useSharedText(
    'cartAfterSignIn',
    'Your sign-in has run out. Once you’re back, you will find your cart here.',
  )
  return <SignInAgain label="cart" message={message} />
}
