/*
 * Puts a sign-in prompt over the page as an overlay that can take itself away. The caller chooses
 * whether signing up is offered; the texts come from the shared strings, with English defaults
 * behind them.
 */
import { commonStringsState } from '@pelto/cms/commonStrings'
import { createOverlay, LoginPromptModal, useOverlayStore } from '@qv/mobile-ui'
import { useSnapshot } from 'valtio'

const defaults = {
  loginPromptTitle: 'Not So Fast',
  loginPromptMessage: 'You will need to sign up or log in to start and manage your tools.',
  signUp: 'Sign up',
  signIn: 'already have an account?',
}

type Props = { withSignUp: boolean; close: () => void }

function CardSignInPrompt({ withSignUp, close }: Props) {
  const { commonStrings } = useSnapshot(commonStringsState)
  // With || an empty shared string falls back to the default too, which ?? would let through.
  const text = (key: keyof typeof defaults) => commonStrings[key] || defaults[key]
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
export function showCardSignInPrompt(withSignUp: boolean) {
  const { pushOverlay, removeOverlay } = useOverlayStore.getState()
  // The arrow reads prompt only when it is called, after the assignment, so the overlay can remove
  // itself by its own id.
  const prompt = createOverlay(
    <CardSignInPrompt withSignUp={withSignUp} close={() => removeOverlay(prompt.id)} />,
  )
  pushOverlay(prompt)
}
