import { showQVToast, ToastTypes } from '@qv/mobile-ui/toast/showQVToast'
import { getCommonStrings } from '@qv/services/cms/commonStrings'

/** For somebody who is not on the page that would say so itself. */
export function tellSignInFailed() {
  const { signInFailed } = getCommonStrings()
  showQVToast(ToastTypes.ERROR, signInFailed || 'You could not be signed in. Please try again.')
}
