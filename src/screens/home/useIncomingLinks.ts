import { useBanner } from '@pelto/screens/banner/BannerProvider'
import { linkOfMessage, linkOfPush } from '@pelto/screens/banner/pushLink'
import { appState } from '@qv/platform/appState'
import { inAppMessages } from '@qv/platform/inAppMessages'
import type { InAppMessageData } from '@qv/platform/inAppMessages/contract'
import { describeError } from '@qv/services/logging/describeError'
import { useDeepLinkNavigation } from '@qv/services/navigation/deepLinks'
import { getStorageItem, StorageKey, setStorageItem } from '@qv/services/navigation/storedLink'
import { InsiderNotificationManager, PushNotificationActions } from '@qv/services/push'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { useEffect } from 'react'

const forgetStoredLink = () => setStorageItem(StorageKey.RNINSIDER_DEEPLINK_URL, '')

const reported = (task: Promise<unknown>) =>
  task.catch((error: unknown) =>
    console.warn('The link of an in-app message is still stored', describeError(error)),
  )

/** Follows the links of pushes and in-app messages for as long as the home page exists. */
export function useIncomingLinks() {
  const isAuthenticated = useAuthStore(s => s.isAuthenticated)
  const { navigateToDeepLink } = useDeepLinkNavigation(isAuthenticated)
  const { show } = useBanner()

  useEffect(() => {
    void reported(followStoredLink(navigateToDeepLink))
    PushNotificationActions.resetBadge()
  }, [navigateToDeepLink])

  useEffect(() => {
    const received = PushNotificationActions.onPushReceived(event => {
      if (appState.current === 'active') show(event.pushPayload.alert, event)
    })
    const tapped = PushNotificationActions.onNotificationResponse(event => {
      const link = linkOfPush(event)
      if (link) navigateToDeepLink(link)
    })
    const linked = PushNotificationActions.onDeepLinkReceived(navigateToDeepLink)
    return () => {
      received.remove()
      tapped.remove()
      linked.remove()
    }
  }, [navigateToDeepLink, show])

  useEffect(() => listenToMessages(navigateToDeepLink), [navigateToDeepLink])
}

/** The link of a message that was opened before there was a home page. */
async function followStoredLink(follow: (link: string) => void) {
  const link = await getStorageItem(StorageKey.RNINSIDER_DEEPLINK_URL, '')
  await forgetStoredLink()
  if (link) follow(link)
}

/**
 * An opened message is told twice, by the messaging service and by the phone, and the root
 * navigator stores its link for the next home page. It is followed once, and then forgotten.
 */
function listenToMessages(follow: (link: string) => void) {
  let timer: ReturnType<typeof setTimeout> | undefined
  let isListening = true
  const opened = (event: InAppMessageData) => {
    const link = linkOfMessage(event)
    if (!link || !isListening) return
    clearTimeout(timer)
    timer = setTimeout(() => {
      void reported(forgetStoredLink())
      follow(link)
    })
  }
  InsiderNotificationManager.onNotificationOpen(opened)
  const native = inAppMessages.onNotificationOpen(opened)
  return () => {
    isListening = false
    clearTimeout(timer)
    native.remove()
  }
}
