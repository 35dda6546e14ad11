import { commonStringsState } from '@pelto/services/cms/commonStrings'
import { setHostedOktaSignInActive } from '@pelto/services/globalVariables/globalStore'
import { LoginPromptModal, useOverlayStore } from '@qv/mobile-ui'
import { showSignInPrompt } from '@qv/mobile-ui/loginPrompt/showSignInPrompt'
import { useCallback } from 'react'
import { useSnapshot } from 'valtio'

const defaults = {
  loginPromptTitle: 'Not So Fast',
  loginPromptMessage:
    'You will need to sign up or log in to take selfies and document your progress. ',
  signUp: 'Sign up',
  alreadyHaveAnAccount: 'already have an account?',
}

type Props = { close: () => void; afterSignIn: () => void }

function LoginPrompt({ close, afterSignIn }: Props) {
  const { commonStrings } = useSnapshot(commonStringsState)
  const text = (key: keyof typeof defaults) => commonStrings[key] || defaults[key]
  return (
    <LoginPromptModal
      testIdentifier="home v2 profile section"
      loginPromptTitle={text('loginPromptTitle')}
      loginPromptMessage={text('loginPromptMessage')}
      sign_up={text('signUp')}
      sign_in={text('alreadyHaveAnAccount')}
      showCloseButton
      closeModal={close}
      afterLoginNavigation={afterSignIn}
    />
  )
}

/**
 * As long as the prompt is up, the person may be on the provider's page, and coming back from
 * there is no return to the app. Anything may take an overlay away, so the mark follows the stack.
 */
function markSignInWhileShown(id: string) {
  setHostedOktaSignInActive(true)
  const stop = useOverlayStore.subscribe(({ overlays }) => {
    if (overlays.some(overlay => overlay.id === id)) return
    stop()
    setHostedOktaSignInActive(false)
  })
}

/** Asks a visitor to sign in, and then goes on with what they wanted to do. */
export function useShowLoginPrompt() {
  const handleLoginPromptModal = useCallback((afterSignIn?: () => void) => {
    const id = showSignInPrompt(close => {
      const goOn = () => {
        close()
        afterSignIn?.()
      }
      return <LoginPrompt close={close} afterSignIn={goOn} />
    })
    markSignInWhileShown(id)
  }, [])
  return { handleLoginPromptModal }
}
