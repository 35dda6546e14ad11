import { gql } from '@apollo/client'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { useContent } from '@qv/services/content/useContent'

export const peltoAgreementEnum = { PELTO_AGREEMENT_KEY: 'pelto-agreement' } as const

type AgreementPage = {
  key: string
  terms_title: string
  title: string
  description: string
  continue_button_label: string
  continue_button_reference: string
  disable_edition: boolean
  condition: {
    key: string
    required: boolean
    custom_text: {
      label: string
      /** An address */
      ref: string
      /** Opens the notice on artificial intelligence */
      ismodal: boolean
    }[]
  }[]
}

export type AgreementContent = Entry<AgreementPage>
export type ConditionContent = NonNullable<AgreementContent['condition']>[number]
export type TextPart = NonNullable<ConditionContent['custom_text']>[number]

export const FETCH_ALL_PRIVACY_AGREEMENT = contentQuery<{ result: AgreementPage }, { key: string }>(
  gql`
    query fetchAllPrivacyAgreement($locale: String!, $key: String!) {
      result: all_agreement(locale: $locale, where: { key: $key }, fallback_locale: true) {
        items {
          terms_title
          title
          disable_edition
          key
          description
          continue_button_reference
          continue_button_label
          condition {
            key
            required
            custom_text {
              label
              ref
              ismodal
            }
          }
        }
      }
    }
  `,
  { policy: 'cache first' },
)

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
