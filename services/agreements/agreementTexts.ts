/*
 * Describes the query for one agreement by its key, and picks out the conditions that must be
 * accepted. The types are derived from the query, so a field added there appears in
 * `AgreementContent` as well. Conditions without a key are passed over even if they are required.
 */
import { type CollectionsOf, contentQuery, type Entry } from '../content/contentQuery'
import { flag, from, text } from '../content/fields'
import { loadContent } from '../content/loadContent'

type AgreementPage = CollectionsOf<typeof FETCH_ALL_PRIVACY_AGREEMENT>['result']

export type AgreementContent = Entry<AgreementPage>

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

/** The conditions that somebody must agree to. */
export const requiredConditions = ({ condition }: AgreementContent) =>
  condition?.flatMap(({ required, key }) => (required && key) || []) ?? []

/**
 * An empty list has two meanings: no agreement was found under this key, or it has no required
 * conditions. Callers cannot tell these apart.
 */
export async function loadRequiredConditions(key: string) {
  const { first } = await loadContent(FETCH_ALL_PRIVACY_AGREEMENT, { key })
  return first.result ? requiredConditions(first.result) : []
}
