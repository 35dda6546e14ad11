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
import { holdAnswers, skinAnswers } from './skinAnswers'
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
  const isChanged = useRef(false)
  const held = useCallback(() => JSON.stringify(useSkinStore.getState()[field]), [field])

  useEffect(() => skinAnswers.open(name), [name])
  useFocusEffect(
    useCallback(() => {
      if (!isChanged.current) former.current = held()
    }, [held]),
  )

  const askedBy = (given: ConsultationSectionData) => asked(page, given as SkinSectionData)
  const steps = {
    countQuestions: () => askedBy(useSkinStore.getState()[field]).length,
    async save() {
      sent.current = held()
      const [first] = useSkinStore.getState()[field].questions ?? []
      if (events.sent) Logger.event(events.sent, source, first && { ...first })
      const isSaved = await skinAnswers.save(name, Utils.skinPercentage)
      if (!isSaved) return false
      former.current = sent.current
      isChanged.current = false
      if (events.saved) Logger.event(events.saved, source)
      return true
    },
  }
  const { step, tell } = useSectionSteps(steps, firstPage)

  function updateSectionData(given: ConsultationSectionData) {
    const question = askedBy(given)[step.page - 1]
    if (question) tellAnswer(name, page, question, given)
    isChanged.current = true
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
    isChanged: () => isChanged.current,
    isUnsent: () => skinAnswers.isUnsent(name),
    /** The answers are again as they were. */
    takeBack() {
      isChanged.current = false
      holdAnswers(name, JSON.parse(former.current))
    },
  }
}
