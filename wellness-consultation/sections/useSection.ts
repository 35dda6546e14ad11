import { useSectionSteps } from '@qv/common-consultation/sections/useSectionSteps'
import { useContent } from '@qv/services/content/useContent'
import { useEffect } from 'react'
import { ActionKind, type WellnessSection, type WellnessSectionData } from '../state/wellnessState'
import { useWellnessStore, wellnessDispatch } from '../state/wellnessStore'
import { PercentangeCalculation } from './PercentangeCalculation'
import { wellnessAnswers } from './wellnessAnswers'
import { wellnessSections } from './wellnessSections'

/** What one opening of a section shows, and how far it has come. */
export function useSection(name: WellnessSection) {
  const { content: query, label, answers, failure, isAsked } = wellnessSections[name]
  const content = useContent(query, label)
  const sectionData = useWellnessStore(s => s[answers])
  const hasFailed = useWellnessStore(s => Boolean(s[failure].isAxiosError))
  useEffect(() => wellnessAnswers.open(name), [name])

  /** An answer can bring a further question, or take one away. */
  const askedBy = (given: WellnessSectionData) =>
    content.page?.questions?.filter(question => isAsked?.(question, given) ?? true) ?? []
  const countQuestions = () => askedBy(useWellnessStore.getState()[answers]).length
  const { step, tell } = useSectionSteps({
    countQuestions,
    save: () =>
      wellnessAnswers.save(name, questions =>
        PercentangeCalculation.wellnessPercentage(questions, countQuestions()),
      ),
  })

  function updateSectionData(given: WellnessSectionData) {
    // It has changed in place, which the screen would not notice.
    wellnessDispatch({ type: ActionKind[answers], payload: { ...given } })
    tell({ kind: 'changed' })
  }
  const questions = askedBy(sectionData)
  return { content, questions, sectionData, updateSectionData, hasFailed, step, tell }
}
