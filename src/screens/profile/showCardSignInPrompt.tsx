/*
 * Shows the sign-in prompt that belongs to a card. The close function comes from showSignInPrompt
 * and serves both the close button and the end of a sign-in.
 */
import { LoginPromptModal } from '@qv/mobile-ui'
import { showSignInPrompt } from '@qv/mobile-ui/loginPrompt/showSignInPrompt'
import { useSignInTexts } from './useSignInTexts'

type Props = { withSignUp: boolean; close: () => void }

function CardSignInPrompt({ withSignUp, close }: Props) {
  // The texts come from a hook, so the prompt has to be a component; the function below can be
  // called outside a render.
  const text = useSignInTexts()
  return (
    <LoginPromptModal
      testIdentifier="selfieTimeline"
      loginPromptTitle={text('loginPromptTitle')}
      loginPromptMessage={text('loginPromptMessage')}
      sign_up={withSignUp ? text('signUp') : ''}
      sign_in={text('signIn')}
      showCloseButton
      closeModal={close}
      afterLoginNavigation={close}
    />
  )
}

/** Says that a card needs an account. Whoever signs in stays on the page. */
export const showCardSignInPrompt = (withSignUp: boolean) =>
  showSignInPrompt(close => <CardSignInPrompt withSignUp={withSignUp} close={close} />)
