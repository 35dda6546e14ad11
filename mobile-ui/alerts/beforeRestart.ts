import { useEffect, useEffectEvent } from 'react'
import type { Panels } from './usePanels'

/** Is asked with the panels of the page in view; `goOn` is for who takes the loss. */
type Question = (panels: Panels, goOn: () => void) => void

const questions = new Set<Question>()

/**
 * For a page whose changes are lost when the app begins anew, also while others lie over it. Only who
 * chooses something that makes it begin anew is asked, not who signs in or out.
 */
export function useAskedBeforeRestart(hasChanges: boolean, question: Question) {
  const ask = useEffectEvent(question)
  useEffect(() => {
    if (!hasChanges) return
    const own: Question = (panels, goOn) => ask(panels, goOn)
    questions.add(own)
    return () => void questions.delete(own)
  }, [hasChanges])
}

/** Calls `restart` once the person has agreed to all that is lost by it; who stays is left alone. */
export function askBeforeRestart(panels: Panels, restart: () => void) {
  const open = [...questions]
  const goOn = () => {
    const ask = open.pop()
    if (ask) ask(panels, goOn)
    else restart()
  }
  goOn()
}

/** Whether anything would be lost if the app began anew now */
export const isRestartLoss = () => questions.size > 0
