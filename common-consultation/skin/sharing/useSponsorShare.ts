import { findAgreement } from '@qv/mobile-ui/agreements/recordConsents'
import { useAgreementSheet } from '@qv/mobile-ui/agreements/useAgreementSheet'
import { isAgreedTo, useIsAgreed } from '@qv/mobile-ui/agreements/useIsAgreed'
import { useIsScreenInView } from '@qv/mobile-ui/navigation'
import { showQVToast, ToastTypes } from '@qv/mobile-ui/toast/showQVToast'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { currentSession } from '@qv/services/signIn/session'
import { qjService } from '@qv/services/sponsor/qjService'
import { useSponsor } from '@qv/services/sponsor/useSponsor'
import { useEffect, useEffectEvent, useRef } from 'react'
import { type Shared, toSponsorMessage } from './toSponsorMessage'

const agreementKey = 'skin-consultation-recommendation'

/** The person looks at their products first. */
const lookMs = 3000

type Share = {
  /** From when the person sees their products */
  shared: Shared | undefined
  /** They have just agreed to it. */
  onAgree: () => void
}

/**
 * Shares recommended products with the person's sponsor, once while the page is open. Who has not
 * agreed to that is asked whether they want to, for which the page needs a `QVToast`. Gives back
 * whether it is still being found out who can share.
 */
export function useSponsorShare({ shared, onAgree }: Share): boolean {
  const { id: sponsor } = useSponsor()
  const agreement = useIsAgreed(agreementKey)
  const askForConsents = useAgreementSheet()
  const isInView = useIsScreenInView()
  const isDone = useRef(false)

  async function send() {
    const { isCurrent } = currentSession()
    const { user, getAccessToken } = useAuthStore.getState()
    if (!user || !sponsor || !shared || !agreement.page) return
    // It may have been withdrawn since the page opened.
    if (!isAgreedTo(agreement.page.content, await findAgreement(agreementKey))) return
    // Without a token the message waits for the next sign-in.
    const access = await getAccessToken().catch(() => undefined)
    if (!isCurrent()) return
    const message = toSponsorMessage(user, sponsor, shared)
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

  const begin = useEffectEvent((isAgreed: boolean) => {
    isDone.current = true
    if (isAgreed) void send()
    else offer()
  })
  const isDue = Boolean(shared && sponsor && agreement.page?.isKnown) && isInView
  const isAgreed = Boolean(agreement.page?.isAgreed)
  useEffect(() => {
    if (!isDue || isDone.current) return
    if (isAgreed) return begin(true)
    const timer = setTimeout(() => begin(false), lookMs)
    return () => clearTimeout(timer)
  }, [isDue, isAgreed])

  return sponsor === undefined || (sponsor !== '' && agreement.status === 'loading')
}
