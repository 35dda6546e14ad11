import type { ApolloClient } from '@apollo/client'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { loadConsiderations, loadRoutineReference } from './routineReference'
import { loadTreatmentReference } from './treatmentReference'

const currentLocale = () => getLocalization(LocalizationFormat.CONTENT_STACK)

/**
 * Fetches what the editors say about treatments and routines in general, in the current language.
 * The stores keep it, so that screens have it without a network too.
 */
export async function initContentStackData(client: ApolloClient): Promise<void> {
  const locale = currentLocale()
  for (const load of [loadTreatmentReference, loadRoutineReference, loadConsiderations]) {
    const keep = await load(client)
    // A change of the language starts a load of its own.
    if (currentLocale() !== locale) return
    keep()
  }
}
