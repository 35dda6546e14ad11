import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'

/** One capital at the start. German writes its nouns with one wherever they stand. */
export function capitalize(text: string) {
  const isGerman = getLocalization(LocalizationFormat.JUST_LANGUAGE) === 'de'
  const rest = text.slice(1)
  return text.charAt(0).toUpperCase() + (isGerman ? rest : rest.toLowerCase())
}
