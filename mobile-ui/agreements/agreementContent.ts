/*
 * Defines the content query for agreements and derives both the types and the hooks from it. The
 * fields selected in the query are the one source for the types, so a change there reaches the
 * page, its conditions and their text parts. One hook passes the content state on as it comes, and
 * the other flattens that state for screens.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { flag, from, text } from '@qv/services/content/fields'
import { useContent } from '@qv/services/content/useContent'

export const peltoAgreementEnum = { PELTO_AGREEMENT_KEY: 'pelto-agreement' } as const

type AgreementPage = CollectionsOf<typeof FETCH_ALL_PRIVACY_AGREEMENT>['result']

export type AgreementContent = Entry<AgreementPage>
export type ConditionContent = NonNullable<AgreementContent['condition']>[number]
/**
 * custom_text may be null, so the null is stripped before the element type is taken.
 */
export type TextPart = NonNullable<ConditionContent['custom_text']>[number]

export const FETCH_ALL_PRIVACY_AGREEMENT = contentQuery(
  'fetchAllPrivacyAgreement',
  {
    result: from(
      'all_agreement',
      {
        terms_title: text,
        title: text,
        disable_edition: flag,
        key: text,
        description: text,
        continue_button_reference: text,
        continue_button_label: text,
        condition: [
          {
            key: text,
            required: flag,
            custom_text: [
              {
                label: text,
                /** An address */
                ref: text,
                /** Opens the notice on artificial intelligence */
                ismodal: flag,
              },
            ],
          },
        ],
      },
      '{key: $key}',
    ),
  },
  { policy: 'cache first', variables: ['key'] },
)

/** What an agreement says, for the sheet that asks for it. */
export const useAgreementContent = (key: string) =>
  useContent(FETCH_ALL_PRIVACY_AGREEMENT, 'Agreement', { key })

/** The same for a screen that wants to know beforehand whether the sheet is due. */
export function usePrivacyAgreementContentData(key: string) {
  const content = useAgreementContent(key)
  // A reload counts as loading too, so contentData may be set while loading is true.
  return {
    contentData: content.page ?? null,
    loading: content.status === 'loading' || content.reloading,
    error: content.status === 'failed',
    // Returns false and asks for nothing while the status is 'loading'.
    refetch: () => content.status !== 'loading' && content.refresh(),
  }
}
