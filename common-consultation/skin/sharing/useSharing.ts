import type { AgreementContent } from '@qv/mobile-ui/agreements/agreementContent'
import { useIsAgreed } from '@qv/mobile-ui/agreements/useIsAgreed'
import { sharingAgreement } from '@qv/services/sponsor/sharingConsent'
import { useSponsor } from '@qv/services/sponsor/useSponsor'

/** Whether somebody can share their products with a sponsor */
export type Sharing =
  | { status: 'unknown' | 'impossible' }
  /** They have agreed to it, or can be asked. */
  | { status: 'agreed' | 'open'; sponsor: string; terms: AgreementContent }

export function useSharing(): Sharing {
  const { id: sponsor } = useSponsor()
  const agreement = useIsAgreed(sharingAgreement)
  if (sponsor === '') return { status: 'impossible' }
  if (sponsor === undefined || agreement.status === 'loading') return { status: 'unknown' }
  if (!agreement.page?.isKnown) return { status: 'impossible' }
  const { isAgreed, content: terms } = agreement.page
  return { status: isAgreed ? 'agreed' : 'open', sponsor, terms }
}
