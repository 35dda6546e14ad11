import { createOverlay, useOverlayStore } from '../overlay/overlayStore'
import { LoginPromptModal } from './LoginPromptModal'
import { useSignInTexts } from './useSignInTexts'

type Question = {
  /** Begins the prompt's test identifier */
  label: string
  title?: string
  /** What the person needs an account for, where the shared text does not say it */
  message?: string
  withSignUp?: boolean
  signInLabel?: string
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

function SignInPrompt({ label, withSignUp = true, onSignedIn, close, ...own }: Props) {
  const texts = useSignInTexts()
  const goOn = () => {
    close()
    onSignedIn?.()
  }
  return (
    <LoginPromptModal
      testIdentifier={label}
      loginPromptTitle={own.title || texts.title}
      loginPromptMessage={own.message || texts.message}
      sign_up={withSignUp ? texts.signUp : ''}
      sign_in={own.signInLabel || texts.signIn}
      showCloseButton
      closeModal={close}
      afterLoginNavigation={goOn}
    />
  )
}
