import { SignInAgain } from '@qv/mobile-ui/loginPrompt/SignInAgain'
import { useSharedText } from '@qv/services/cms/useSharedText'

/** Tells people whose session the provider has ended where their cart is. What stands beside it is a visitor's. */
export function SignInForCart() {
  const message = useSharedText(
    'cartAfterSignIn',
    'Your sign-in has run out. Once you’re back, you will find your cart here.',
  )
  return <SignInAgain label="cart" message={message} />
}
