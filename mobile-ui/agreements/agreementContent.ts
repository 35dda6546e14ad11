import { gql, type TypedDocumentNode } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { cmsClient } from '@pelto/services/cms/cmsClient'
import {
  getLocalization,
  LocalizationFormat,
  useLocalization,
} from '@pelto/services/localization/localization'

export const peltoAgreementEnum = { PELTO_AGREEMENT_KEY: 'pelto-agreement' } as const

export type TextPart = {
  label: string
  /** An address, or empty. */
  ref: string
  /** Opens the notice on artificial intelligence. */
  ismodal: boolean
}

export type ConditionContent = { key: string; required: boolean; custom_text: TextPart[] }

export type AgreementContent = {
  key: string
  terms_title: string
  title: string
  description: string
  continue_button_label: string
  continue_button_reference: string
  disable_edition: boolean
  condition: ConditionContent[]
}

type Answer = { all_agreement: { items: AgreementContent[] } }

export const FETCH_ALL_PRIVACY_AGREEMENT: TypedDocumentNode<
  Answer,
  { locale: string; key: string }
> = gql`
  query fetchAllPrivacyAgreement($locale: String!, $key: String!) {
    all_agreement(locale: $locale, where: { key: $key }, fallback_locale: true) {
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
`

/** What an agreement says in the current language. */
export function usePrivacyAgreementContentData(key: string) {
  useLocalization()
  const locale = getLocalization(LocalizationFormat.CONTENT_STACK)
  const { data, loading, error, refetch } = useQuery(FETCH_ALL_PRIVACY_AGREEMENT, {
    client: cmsClient,
    variables: { locale, key },
    notifyOnNetworkStatusChange: true,
  })
  const contentData = data?.all_agreement.items[0] ?? null
  return { contentData, loading, error, refetch }
}
