import { proxy, snapshot } from 'valtio/vanilla'
import { type CollectionsOf, contentQuery, type Entry } from '../content/contentQuery'
import { from, text } from '../content/fields'
import { loadContent } from '../content/loadContent'
import { createRetry } from '../createRetry'
import { getLocalization, LocalizationFormat } from '../localization/localization'
import { Logger } from '../logging/Logger'

/** The texts that many screens share, in the current language. */
export type CommonStrings = Record<string, string>

export const commonStringsState = proxy<{ commonStrings: CommonStrings }>({ commonStrings: {} })

export const getCommonStrings = (): Readonly<CommonStrings> =>
  snapshot(commonStringsState).commonStrings

export function setCommonStrings(strings: CommonStrings) {
  commonStringsState.commonStrings = strings
}

type SharedStrings = CollectionsOf<typeof sharedStrings>['result']

const sharedStrings = contentQuery(
  'MyQuery',
  {
    result: from(
      'all_shared_strings',
      {
        strings: [
          {
            key: text,
            value: text,
            description: text,
          },
        ],
      },
      '{key: "pelto"}',
    ),
  },
  // The client's cache would split the hundreds of texts into records before the first page shows.
  { policy: 'network', missing: 'is empty' },
)

function format({ strings = [] }: Entry<SharedStrings>): CommonStrings {
  const texts: CommonStrings = {}
  try {
    for (const { key, value } of strings) if (key && value) texts[key] = value
  } catch (error) {
    Logger.error('PELTO::formatSharedStrings: Error parsing common strings', 'commonStirng', error)
  }
  return texts
}

const currentLocale = () => getLocalization(LocalizationFormat.CONTENT_STACK)

/** The locale of the strings in the store */
let loaded: string | undefined

const retry = createRetry(() => void loadCommonStrings())

/** Never fails: without an answer the former strings stay until a later try. */
export async function loadCommonStrings(): Promise<void> {
  const locale = currentLocale()
  if (locale === loaded) return
  try {
    const { result } = (await loadContent(sharedStrings)).first
    // The language was changed meanwhile.
    if (currentLocale() !== locale) return
    setCommonStrings(format(result))
    loaded = locale
    retry.end()
  } catch (error) {
    // One report will do for all tries.
    if (retry.isFirst())
      Logger.error('PELTO::loadCommonStrings: Error getting common strings', 'commonStirng', error)
    retry.wait()
  }
}
