import { getLocaleSnapshot } from '@qv/services/localization/localizationStore'
import { loadPlaceLists } from './lists/usePlaceLists'
import { loadAddressTexts } from './texts/useShippingAddressTranslations'

/**
 * Loads the texts and lists of the market in use. A screen that waits for it while it loads itself
 * is drawn whole at once.
 */
export async function loadAddressForm(): Promise<void> {
  const { country = '' } = getLocaleSnapshot()
  await Promise.all([loadAddressTexts(), loadPlaceLists(country.toUpperCase())])
}
