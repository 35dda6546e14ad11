import { Logger } from '@qv/services/logging/Logger'
import { useEffect, useState } from 'react'
import type { QuestionsProps } from '../entry/pageProps'
import { eventIdentifier } from '../store/constants'
import { consultationActions } from '../store/consultationActions'

type Saved = Pick<QuestionsProps, 'questionnaireId' | 'sapId'>

/** What the log is told, and by which page */
type Telling = { component: string; visited: string; failed: string }

/** Who comes to the end of a section has it saved there. */
export function useArrivalSave({ questionnaireId, sapId }: Saved, telling: Telling) {
  const { component, visited, failed } = telling
  const [state, setState] = useState({ isSaving: true, hasFailed: false })
  const prefix = eventIdentifier[questionnaireId]

  async function save() {
    // An earlier failure stays in view until something else can be shown.
    setState(({ hasFailed }) => ({ isSaving: true, hasFailed }))
    try {
      await consultationActions(questionnaireId).saveActiveSkinSection(sapId)
      setState({ isSaving: false, hasFailed: false })
    } catch (error) {
      Logger.error(`${prefix}::Failed on save ${failed}`, component, error)
      setState({ isSaving: false, hasFailed: true })
    }
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each arrival
  useEffect(() => {
    void save()
    Logger.event(`${prefix}SectionSummary`, component, {}, `ZephlinProfile-${visited}`)
  }, [])

  return { ...state, save: () => void save() }
}
