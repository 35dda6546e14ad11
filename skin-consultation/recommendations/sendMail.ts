import { showNativeAlert } from '@qv/platform/nativeAlert'
import { openAddress } from '@qv/platform/openAddress'
import { getCommonStrings } from '@qv/services/cms/commonStrings'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { customerName } from '@qv/services/signIn/customerName'

const noMailApp = 'Your Device is not having any mailing Application to access this feature'

/** Opens the phone's mail app with what the person has written. */
export async function sendMail(subject: string, message: string) {
  const { user } = useAuthStore.getState()
  const name = user ? customerName(user) : ''
  const body = `<b>${name} shared their Skin Consultation results with you!</b> ${message}`
  try {
    await openAddress(
      `mailto:?subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(body)}`,
    )
  } catch {
    // The phone's own error names the address, and with it all that the person has written.
    console.error(noMailApp)
    showNativeAlert('', getCommonStrings().noMailApp || noMailApp)
  }
}
