import type { ConsultationSectionData } from '@qv/common-consultation/answers/ConsultationSectionData'
import { useSectionSteps } from '@qv/common-consultation/sections/useSectionSteps'
import { useContent } from '@qv/services/content/useContent'
import { Logger } from '@qv/services/logging/Logger'
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useRef } from 'react'
import type { SkinSectionData } from '../state/skinState'
import { useSkinStore } from '../state/skinStore'
import { Utils } from '../state/Utils'
import { trimGoals } from './goalPages'
import { formerAnswers, giveUpChanges, holdAnswers, skinAnswers } from './skinAnswers'
import { type SkinSection, skinSections } from './skinSections'
import { tellAnswer } from './tellAnswer'

/** What one opening of a section shows, and how far it has come. */
export function useSection(name: SkinSection, firstPage = 0) {
  const { source, answers: field, failure, events, asked, ...section } = skinSections[name]
  const content = useContent(section.content, section.contentSource ?? source)
  const sectionData = useSkinStore(s => s[field])
  const hasFailed = useSkinStore(s => Boolean(s[failure].isAxiosError))
  const page = content.page ?? {}

  /** What was answered when the page came into view, or when it was last saved */
  const former = useRef('')
  const sent = useRef('')
  const held = useCallback(() => JSON.stringify(useSkinStore.getState()[field]), [field])

  useEffect(() => skinAnswers.open(name), [name])
  useFocusEffect(
    useCallback(() => {
      former.current = formerAnswers.get(name) ?? held()
    }, [name, held]),
  )

  const askedBy = (given: ConsultationSectionData) => asked(page, given as SkinSectionData)
  const steps = {
    countQuestions: () => askedBy(useSkinStore.getState()[field]).length,
    async save() {
      sent.current = held()
      const isSaved = await skinAnswers.save(name, questions => {
        // Only now it is known what is sent: another phone may have changed the rest.
        sent.current = held()
        const [first] = questions
        if (events.sent) Logger.event(events.sent, source, first && { ...first })
        return Utils.skinPercentage(questions)
      })
      if (!isSaved) return false
      former.current = sent.current
      // They can have changed again since they were sent.
      if (held() === sent.current) formerAnswers.delete(name)
      else formerAnswers.set(name, sent.current)
      if (events.saved) Logger.event(events.saved, source)
      return true
    },
  }
  const { step, tell } = useSectionSteps(steps, firstPage)

  function updateSectionData(given: ConsultationSectionData) {
    const question = askedBy(given)[step.page - 1]
    if (question) tellAnswer(name, page, question, given)
    if (!formerAnswers.has(name)) formerAnswers.set(name, former.current)
    // It has changed in place, which the screen would not notice.
    const isGoals = name === 'goals'
    const kept = isGoals ? trimGoals(page, given as SkinSectionData, step.page) : { ...given }
    holdAnswers(name, kept, given)
    // A field is handed back at its end, too, where nothing has changed since the save began.
    if (held() !== sent.current) tell({ kind: 'changed' })
  }

  return {
    content,
    questions: askedBy(sectionData),
    sectionData,
    updateSectionData,
    hasFailed,
    step,
    tell,
    isChanged: () => formerAnswers.has(name),
    isUnsent: () => skinAnswers.isUnsent(name),
    takeBack: () => giveUpChanges(name),
  }
}
