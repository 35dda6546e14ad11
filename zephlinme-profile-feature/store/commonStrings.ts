import { Logger } from '@qv/services/logging/Logger'
import { type CommonStrings, useConsultationStore } from './consultationStore'

/** The answer to the query for what the editors call things throughout the consultation */
export type CommonStringsAnswer = {
  result?: {
    items?:
      | ({
          title?: string | null
          strings?: ({ key?: string | null; value?: string | null } | null)[] | null
        } | null)[]
      | null
  } | null
}

export const getCommonStrings = (): CommonStrings => useConsultationStore.getState().commonStrings

/** Keeps the texts, and gives them back: `title`, and each by its key. */
export function saveCommonStrings(answer: CommonStringsAnswer | null | undefined): CommonStrings {
  const commonStrings: CommonStrings = {}
  try {
    const entry = answer && expectItems(answer)[0]
    if (entry?.title) commonStrings.title = entry.title
    for (const { key, value } of entry?.strings?.filter(it => it !== null) ?? [])
      if (key && value) commonStrings[key] = value
  } catch (error) {
    const message = 'Consultation::formatSharedStrings: Error parsing common strings'
    Logger.error(message, 'useConsultation', error)
  }
  useConsultationStore.setState({ commonStrings })
  return commonStrings
}

function expectItems({ result }: CommonStringsAnswer) {
  if (!result?.items) throw new Error('The shared strings came without a list')
  return result.items
}
