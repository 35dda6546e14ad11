import { createOverlay, useOverlayStore } from '../overlay/overlayStore'
import { LoginPromptModal } from './LoginPromptModal'
import { useSignInTexts } from './useSignInTexts'

type Question = {
  /** Begins the prompt's test identifier */
  label: string
  /** What the person needs an account for, where the shared text does not say it */
  message?: string
  withSignUp?: boolean
  /** Goes on with what the person wanted to do */
  onSignedIn?: () => void
}

let last = ''

/**
 * Asks a visitor to sign in, over the page. There is one such prompt at a time: only what was
 * chosen last counts.
 */
export function askToSignIn(question: Question) {
  const { pushOverlay, removeOverlay } = useOverlayStore.getState()
  removeOverlay(last)
  const close = () => removeOverlay(prompt.id)
  const prompt = createOverlay(<SignInPrompt {...question} close={close} />)
  last = prompt.id
  pushOverlay(prompt)
}

type Props = Question & { close: () => void }

function SignInPrompt({ label, message, withSignUp = true, onSignedIn, close }: Props) {
  const texts = useSignInTexts()
  const goOn = () => {
    close()
    onSignedIn?.()
  }
  return (
    <LoginPromptModal
      testIdentifier={label}
      loginPromptTitle={texts.title}
      loginPromptMessage={message || texts.message}
      sign_up={withSignUp ? texts.signUp : ''}
      sign_in={texts.signIn}
      showCloseButton
      closeModal={close}
      afterLoginNavigation={goOn}
    />
  )
}
