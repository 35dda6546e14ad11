import { useBrokenSessionPrompt } from '@qv/mobile-ui/loginPrompt/useBrokenSessionPrompt'
import { useSharedText } from '@qv/services/cms/useSharedText'

/**
 * For the pages that are left of a consultation when the provider has ended somebody's session: it asks
 * them to sign in again, once.
 */
export function useSignInAgain() {
  const message = useSharedText(
    'signInAgainMessage',
    'Your sign-in has run out. Once you’re back, you can go on with your answers.',
  )
  useBrokenSessionPrompt({ label: 'consultation', message })
}
