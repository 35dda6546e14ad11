import {
  type AgreementContent,
  FETCH_ALL_PRIVACY_AGREEMENT,
} from '@qv/services/agreements/agreementTexts'
import { useContent } from '@qv/services/content/useContent'

export const peltoAgreementEnum = { PELTO_AGREEMENT_KEY: 'pelto-agreement' } as const

export { type AgreementContent, FETCH_ALL_PRIVACY_AGREEMENT }

export type ConditionContent = NonNullable<AgreementContent['condition']>[number]
export type TextPart = NonNullable<ConditionContent['custom_text']>[number]

/** What an agreement says, for the sheet that asks for it. */
export const useAgreementContent = (key: string) =>
  useContent(FETCH_ALL_PRIVACY_AGREEMENT, 'Agreement', { key })

/** The same for a screen that wants to know beforehand whether the sheet is due. */
export function usePrivacyAgreementContentData(key: string) {
  const content = useAgreementContent(key)
  return {
    contentData: content.page ?? null,
    loading: content.status === 'loading' || content.reloading,
    error: content.status === 'failed',
    refetch: () => content.status !== 'loading' && content.refresh(),
  }
}
