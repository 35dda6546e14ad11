import { findAgreement } from '@qv/mobile-ui/agreements/recordConsents'
import { useAgreementSheet } from '@qv/mobile-ui/agreements/useAgreementSheet'
import { isAgreedTo } from '@qv/mobile-ui/agreements/useIsAgreed'
import { useIsScreenInView } from '@qv/mobile-ui/navigation'
import { showQVToast, ToastTypes } from '@qv/mobile-ui/toast/showQVToast'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { currentSession } from '@qv/services/signIn/session'
import { qjService } from '@qv/services/sponsor/qjService'
import { useEffect, useEffectEvent, useRef } from 'react'
import { type Shared, toSponsorMessage } from './toSponsorMessage'
import { agreementKey, type Sharing } from './useSharing'

/** The person looks at their products first. */
const lookMs = 3000

/**
 * Shares recommended products with the person's sponsor, once while the page is open, and not before
 * they are seen: `shared` comes then. Who has not agreed to that is asked whether they want to, for
 * which the page needs a `QVToast`. `onAgree` tells that they just did.
 */
export function useSponsorShare(sharing: Sharing, shared: Shared | undefined, onAgree: () => void) {
  const askForConsents = useAgreementSheet()
  const isInView = useIsScreenInView()
  const isDone = useRef(false)

  async function send() {
    const { isCurrent } = currentSession()
    const { user, getAccessToken } = useAuthStore.getState()
    if (!user || !shared || !('sponsor' in sharing)) return
    // It may have been withdrawn since the page opened.
    if (!isAgreedTo(sharing.terms, await findAgreement(agreementKey))) return
    // Without a token the message waits for the next sign-in.
    const access = await getAccessToken().catch(() => undefined)
    if (!isCurrent()) return
    const message = toSponsorMessage(user, sharing.sponsor, shared)
    await qjService.sendRecommendation(access?.token ?? '', message)
  }

  function agree() {
    onAgree()
    void send()
  }

  function offer() {
    const { share_title, share_message, share_button_label } = shared?.texts ?? {}
    const title = share_title || 'Share your recommendations'
    const message = share_message || 'with your sponsor for a more personalized experience?'
    showQVToast(ToastTypes.SHARE_SKIN_CONSULT_TOAST, title, message, 10_000, 0, {
      onContinueLabel: share_button_label || 'OKAY',
      onContinue: () => askForConsents(agreementKey, agree),
    })
  }

  const begin = useEffectEvent(() => {
    isDone.current = true
    if (sharing.status === 'agreed') void send()
    else offer()
  })
  const isSeen = Boolean(shared) && isInView
  const { status } = sharing
  useEffect(() => {
    if (!isSeen || isDone.current) return
    if (status === 'agreed') return begin()
    if (status !== 'open') return
    const timer = setTimeout(() => begin(), lookMs)
    return () => clearTimeout(timer)
  }, [isSeen, status])
}
