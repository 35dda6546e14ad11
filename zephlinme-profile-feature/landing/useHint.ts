/*
 * Reads from storage whether a hint was closed and writes it back on closing, with one entry per
 * questionnaire.
 */
import { storage } from '@qv/platform/storage'
import { Logger } from '@qv/services/logging/Logger'
import { useEffect, useState } from 'react'
import type { OpenQuestionnaireId } from '../entry/ConsultationSection'

/** Whether a questionnaire's hint is to be shown, and what closes it for good */
export function useHint(id: OpenQuestionnaireId) {
  // Stored entries are found by this exact text; changing it would bring closed hints back.
  const key = `${id}recommentations_hint_closed`
  const [isOpen, setIsOpen] = useState(false)
  useEffect(() => {
    // If reading fails, the hint stays hidden and the error is logged.
    storage.getItem(key).then(
      held => setIsOpen(held !== 'closed'),
      (error: unknown) => Logger.error('The hint could not be looked up', 'SectionLanding', error),
    )
  }, [key])

  function close() {
    // Hides the hint at once, without waiting for storage; a failed write just lets it return on a
    // later visit.
    setIsOpen(false)
    storage
      .setItem(key, 'closed')
      .catch((error: unknown) =>
        Logger.error('The closed hint could not be kept', 'SectionLanding', error),
      )
  }
  return { isOpen, close }
}
