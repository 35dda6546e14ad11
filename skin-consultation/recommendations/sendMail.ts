import { fillIn } from '@qv/mobile-ui/base/fillIn'
import { showNativeAlert } from '@qv/platform/nativeAlert'
import { openAddress } from '@qv/platform/openAddress'
import { phone } from '@qv/platform/phone'
import { getCommonStrings } from '@qv/services/cms/commonStrings'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { customerName } from '@qv/services/signIn/customerName'

const noMailApp = 'Your Device is not having any mailing Application to access this feature'

/** Opens the phone's mail app with what the person has written. */
export async function sendMail(subject: string, message: string) {
  const { user } = useAuthStore.getState()
  const heading = fillIn(
    getCommonStrings().sharedSkinResults || '$1 shared their Skin Consultation results with you!',
    user ? customerName(user) : '',
  )
  // The mail app of iPhones writes this in bold. Others show the tags.
  const body = `${phone.platform === 'ios' ? `<b>${heading}</b>` : heading} ${message}`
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
