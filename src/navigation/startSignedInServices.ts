import { linkOfMessage } from '@pelto/screens/banner/pushLink'
import { inAppMessages } from '@qv/platform/inAppMessages'
import type { InAppMessageData } from '@qv/platform/inAppMessages/contract'
import { loadOwnAgreements } from '@qv/services/agreements/loadOwnAgreements'
import { getConfig } from '@qv/services/configuration/configurationStore'
import { makePendingRequests } from '@qv/services/http/pendingRequests'
import { describeError } from '@qv/services/logging/describeError'
import { setUserDD } from '@qv/services/logging/identity'
import { tabs } from '@qv/services/navigation/firstPage'
import { StorageKey, setStorageItem } from '@qv/services/navigation/storedLink'
import { InsiderNotificationManager } from '@qv/services/push/InsiderNotificationManager'
import { PushNotificationActions } from '@qv/services/push/PushNotificationActions'
import { settings } from '@qv/services/settings'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { currentSession } from '@qv/services/signIn/session'
import { qjService } from '@qv/services/sponsor/qjService'

function keepLink(event: InAppMessageData) {
  const link = linkOfMessage(event)
  if (!link) return
  setStorageItem(StorageKey.RNINSIDER_DEEPLINK_URL, link).catch((error: unknown) =>
    console.error('The link of an in-app message was not kept', describeError(error)),
  )
}

/**
 * Stores the link of an in-app message that is opened before there is a home page. The home page's
 * listener takes the place of this one, so this is called once, before it, and not at each sign-in.
 */
export function keepOpenedLinks() {
  InsiderNotificationManager.onNotificationOpen(keepLink)
  return inAppMessages.onNotificationOpen(keepLink)
}

/** Tells the outside services who signed in, loads the person's consents, sends what waited. */
export async function startSignedInServices(): Promise<void> {
  try {
    const { whileSignedIn } = currentSession()
    const user = await whileSignedIn(useAuthStore.getState().getUser())
    if (!user) {
      await setUserDD({})
      return
    }
    const accountNumber = user.sapid ?? ''
    await whileSignedIn(
      setUserDD({
        id: accountNumber,
        name: user.name ?? undefined,
        email: user.email,
        type: user.user_profile?.beType ?? undefined,
        personId: user.user_profile?.personId ?? 'anonymous',
      }),
    )
    PushNotificationActions.setUserId(accountNumber)
    InsiderNotificationManager.init(
      String(getConfig('PeltoInsiderPartnerName') ?? ''),
      settings.inAppMessagesAppGroup,
    )
    // It lays a person's messages over any page, and their face may still be asked for.
    whileSignedIn(tabs)
      .then(() => InsiderNotificationManager.loginUser(accountNumber, () => {}))
      .catch(() => {})

    await whileSignedIn(loadOwnAgreements())
    const isWanted = await whileSignedIn(qjService.readConsent())
    const access = await whileSignedIn(useAuthStore.getState().getAccessToken())
    const credentials = access ? { accessToken: access.token } : {}
    makePendingRequests(accountNumber, credentials, isWanted).catch((error: unknown) =>
      console.error('Waiting requests were not sent', describeError(error)),
    )
  } catch {
    // The failing step has reported itself; what follows it waits for the next sign-in.
  }
}

/** Tells the outside services that the person has left, and loads what a visitor has agreed to. */
export async function stopSignedInServices(): Promise<void> {
  // The app may only have been drawn anew.
  if (useAuthStore.getState().isAuthenticated) return
  InsiderNotificationManager.logoutUser()
  await setUserDD({})
  // A failure has been logged, and leaves no former consent behind.
  await loadOwnAgreements().catch(() => {})
}
