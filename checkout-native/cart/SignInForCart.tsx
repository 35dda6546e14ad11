import { SignInAgain } from '@qv/mobile-ui/loginPrompt/SignInAgain'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useBrokenSession } from '@qv/services/signIn/brokenSession'

/**
 * The provider has ended the session of whoever had a cart here, and it is not known yet who has signed in
 * since.
 */
export const useHasSessionEnded = (): boolean => useBrokenSession(s => s.owner !== undefined)

/** Tells them where their cart is. What stands beside it is a visitor's. */
export function SignInForCart() {
  const message = useSharedText(
    'cartAfterSignIn',
    'Your sign-in has run out. Once you’re back, you will find your cart here.',
  )
  return <SignInAgain label="cart" message={message} />
}
