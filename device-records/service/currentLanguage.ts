import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'

/** The languages that the app has had since its start */
const known = new Set<string>()

/** The language that a request names, or the app's present one if it has changed since. */
export function currentLanguage(named: string): string {
  const own = getLocalization(LocalizationFormat.CONTENT_STACK)
  known.add(own)
  return known.has(named) ? own : named
}
