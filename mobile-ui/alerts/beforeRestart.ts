import { takeInHand } from '@qv/services/inHand'
import { useEffect, useEffectEvent } from 'react'
import type { Panels } from './usePanels'

/** Is asked with the panels of the page in view; `goOn` is for who takes the loss. */
type Question = (panels: Panels, goOn: () => void) => void

type Changes = { question: Question; giveUp: () => void }

const unsaved = new Set<Changes>()

/**
 * For a page whose changes are lost when the app begins anew, also while others lie over it. Only who
 * chooses something that makes it begin anew is asked, not who signs in or out. Nothing else takes
 * people from such a page.
 */
export function useAskedBeforeRestart(hasChanges: boolean, question: Question) {
  const ask = useEffectEvent(question)
  useEffect(() => {
    if (!hasChanges) return
    const changes: Changes = {
      question: (panels, goOn) => ask(panels, goOn),
      giveUp: takeInHand(),
    }
    unsaved.add(changes)
    return () => {
      unsaved.delete(changes)
      changes.giveUp()
    }
  }, [hasChanges])
}

/**
 * Calls `restart` once the person has agreed to all that is lost by it; who stays is left alone. The
 * changes are still in hand until `restart` calls `giveUp`.
 */
export function askBeforeRestart(panels: Panels, restart: (giveUp: () => void) => void) {
  const asked = [...unsaved]
  const open = [...asked]
  function giveUpAll() {
    for (const { giveUp } of asked) giveUp()
  }
  const goOn = () => {
    const next = open.pop()
    if (next) next.question(panels, goOn)
    else restart(giveUpAll)
  }
  goOn()
}
