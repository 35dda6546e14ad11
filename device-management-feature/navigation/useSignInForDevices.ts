import { useBrokenSessionPrompt } from '@qv/mobile-ui/loginPrompt/useBrokenSessionPrompt'
import { useSharedText } from '@qv/services/cms/useSharedText'

/**
 * For what a person finds without their devices when the provider has ended their session: asks them to
 * sign in again, once. While the page `hasToWait`, as for a device at work, it is silent. Gives back what
 * asks once more.
 */
export function useSignInForDevices(hasToWait = false): () => void {
  const message = useSharedText(
    'devicesAfterSignIn',
    'Your sign-in has run out. Once you’re back, you can go on with your device.',
  )
  return useBrokenSessionPrompt({ label: 'devices', message, hasToWait })
}
