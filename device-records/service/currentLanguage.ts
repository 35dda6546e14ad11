import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'

/** Those that the person has read since the app's start */
const known = new Set<string>()

/** The language that a request names, or the person's own once they have left that one. */
export function currentLanguage(named: string): string {
  const own = getLocalization(LocalizationFormat.CONTENT_STACK)
  known.add(own)
  return known.has(named) ? own : named
}
