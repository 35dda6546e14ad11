/*
 * Loads the shared texts from the CMS in the content language and keeps them in a valtio proxy.
 * `loadCommonStrings` runs the query, `format` flattens the answer into one record by key, and
 * `setCommonStrings` puts that record into the proxy, from which `getCommonStrings` reads a
 * snapshot.
 */
import { gql } from '@apollo/client'
import { getLocalization, LocalizationFormat } from '@pelto/services/localization/localization'
import { Logger } from '@pelto/services/logging/Logger'
import { proxy, snapshot } from 'valtio/vanilla'
import { cmsClient } from './cmsClient'

/** The texts that many screens share, in the current language. */
export type CommonStrings = Record<string, string>

export const commonStringsState = proxy<{ commonStrings: CommonStrings }>({ commonStrings: {} })

export const getCommonStrings = (): Readonly<CommonStrings> =>
  snapshot(commonStringsState).commonStrings

export function setCommonStrings(strings: CommonStrings) {
  // Replaces the record as a whole: a key that the new texts lack is gone, not kept from before.
  commonStringsState.commonStrings = strings
}

type SharedString = { key: string; value: string; description?: string | null }
type Answer = { result: { items: { strings: SharedString[] }[] } }

const query = gql`
  query MyQuery($locale: String) {
    result: all_shared_strings(locale: $locale, where: { key: "pelto" }, fallback_locale: true) {
      items {
        strings {
          key
          value
          description
        }
      }
    }
  }
`

function format(answer: Answer | undefined): CommonStrings {
  const strings: CommonStrings = {}
  // Entries copied before an error are still returned: if the third one is null, destructuring it
  // throws and the first two remain.
  try {
    for (const { key, value } of answer?.result.items[0]?.strings ?? []) strings[key] = value
  } catch (error) {
    Logger.error('PELTO::formatSharedStrings: Error parsing common strings', 'commonStirng', error)
  }
  return strings
}

/** Never fails: without an answer the former strings stay. */
export async function loadCommonStrings(): Promise<void> {
  try {
    // Read at each call, so a change of language needs another load.
    const locale = getLocalization(LocalizationFormat.CONTENT_STACK)
    const { data } = await cmsClient.query<Answer>({ query, variables: { locale } })
    setCommonStrings(format(data))
  } catch (error) {
    Logger.error('PELTO::loadCommonStrings: Error getting common strings', 'commonStirng', error)
  }
}
