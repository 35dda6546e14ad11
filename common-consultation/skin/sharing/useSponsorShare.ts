import type { AgreementContent } from '@qv/mobile-ui/agreements/agreementContent'
import { reloadAgreements } from '@qv/mobile-ui/agreements/recordConsents'
import { useAgreementSheet } from '@qv/mobile-ui/agreements/useAgreementSheet'
import { isAgreedTo } from '@qv/mobile-ui/agreements/useIsAgreed'
import { useIsScreenInView } from '@qv/mobile-ui/navigation'
import { showQVToast, ToastTypes } from '@qv/mobile-ui/toast/showQVToast'
import { privacyCenter } from '@qv/services/agreements/privacyCenter'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { currentSession } from '@qv/services/signIn/session'
import { qjService } from '@qv/services/sponsor/qjService'
import { sharingAgreement } from '@qv/services/sponsor/sharingConsent'
import { useEffect, useEffectEvent, useState } from 'react'
import { type Shared, toSponsorMessage } from './toSponsorMessage'
import type { Sharing } from './useSharing'

/** The person looks at their products first. */
const lookMs = 3000

/** It may have been taken back on another phone. Fails where the service does not say. */
async function isStillAgreedTo(terms: AgreementContent) {
  await reloadAgreements()
  const agreement = await privacyCenter.getAgreement(sharingAgreement)
  if (!agreement) throw new Error('The service has no record of the agreement')
  return isAgreedTo(terms, agreement)
}

/**
 * Shares recommended products with the person's sponsor, once while the page is open, and not before
 * they are seen: `shared` comes then. Who has not agreed to that is asked whether they want to, and
 * who has can try again where the service does not confirm it: the page needs a `QVToast` for both.
 * `onAgree` tells that they just agreed.
 */
export function useSponsorShare(sharing: Sharing, shared: Shared | undefined, onAgree: () => void) {
  const askForConsents = useAgreementSheet()
  const isInView = useIsScreenInView()
  const failure = useSharedText('genericErrorMessage', 'That did not work. Please try again.')
  const tryAgain = useSharedText('tryAgain', 'Try again')
  /** What is to be done next, once it is not what the page began with */
  const [next, setNext] = useState<'agreed' | 'open' | 'failed' | 'nothing'>()

  async function send() {
    const { isCurrent } = currentSession()
    const { user, getAccessToken } = useAuthStore.getState()
    if (!user || !shared || !('sponsor' in sharing)) return
    const answer = await isStillAgreedTo(sharing.terms).catch(() => undefined)
    if (!isCurrent()) return
    if (!answer) return setNext(answer === false ? 'open' : 'failed')
    // Without a token the message waits for the next sign-in.
    const access = await getAccessToken().catch(() => undefined)
    if (!isCurrent()) return
    const message = toSponsorMessage(user, sharing.sponsor, shared)
    await qjService.sendRecommendation(access?.token ?? '', message)
  }

  function agree() {
    onAgree()
    setNext('agreed')
  }

  function ask(message: string, onContinueLabel: string, onContinue: () => void) {
    const title = shared?.texts?.share_title || 'Share your recommendations'
    const props = { onContinueLabel, onContinue }
    showQVToast(ToastTypes.SHARE_SKIN_CONSULT_TOAST, title, message, 10_000, 0, props)
  }

  const act = useEffectEvent(() => {
    setNext('nothing')
    if (status === 'agreed') return void send()
    if (status === 'failed') return ask(failure, tryAgain, () => setNext('agreed'))
    const { share_message, share_button_label } = shared?.texts ?? {}
    ask(
      share_message || 'with your sponsor for a more personalized experience?',
      share_button_label || 'OKAY',
      () => askForConsents(sharingAgreement, agree),
    )
  })
  const isSeen = Boolean(shared) && isInView
  const status = next ?? sharing.status
  useEffect(() => {
    if (!isSeen) return
    if (status === 'agreed' || status === 'failed') return act()
    if (status !== 'open') return
    const timer = setTimeout(() => act(), lookMs)
    return () => clearTimeout(timer)
  }, [isSeen, status])
}
