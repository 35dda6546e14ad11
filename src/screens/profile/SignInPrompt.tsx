import { PageSignInPrompt } from '@qv/mobile-ui/loginPrompt/PageSignInPrompt'
import { useSignInTexts } from './useSignInTexts'

/** Without content the shared texts stand in. */
type Props = { message?: string; signUpLabel?: string; signInLabel?: string }

/**
 * Asks a visitor to sign in, below the cards. The cards' own prompts only come up while this one is
 * here, so it tells the app for them too that somebody may be signing in.
 */
export function SignInPrompt({ message, signUpLabel, signInLabel }: Props) {
  const text = useSignInTexts()
  return (
    <PageSignInPrompt
      label="myProfile"
      message={message ?? text('loginPromptMessage')}
      signUpLabel={signUpLabel ?? text('signUp')}
      signInLabel={signInLabel ?? text('signIn')}
    />
  )
}
