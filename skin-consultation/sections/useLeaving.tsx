import { ExitPrompt } from '@qv/common-consultation/sections/ExitPrompt'
import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { Logger } from '@qv/services/logging/Logger'
import { useSkinPages } from '../navigation/useSkinPages'
import { useSkinStore } from '../state/skinStore'
import { type SkinSection, skinSections } from './skinSections'

type Section = {
  /** As the editors call it */
  title: string | undefined
  /** Whether something would be lost */
  isChanged: () => boolean
  /** The answers are again as they were. */
  takeBack: () => void
}

/** Closes a section. Who would lose answers is asked before. */
export function useLeaving(name: SkinSection, { title, isChanged, takeBack }: Section) {
  const { closesTo, source, events } = skinSections[name]
  const texts = useSkinStore(s => s.skinFeatureData)
  const { backTo, backToStart } = useSkinPages()
  const { showOne } = usePanels()

  return function close() {
    const asks = isChanged()
    if (events.closed && (!asks || events.tellsEachClose)) Logger.event(events.closed, source)
    if (!asks) return closesTo === 'list' ? backTo('SkinMainList') : backToStart()
    const leave = () => {
      takeBack()
      backTo('SkinMainList')
    }
    showOne(answer => <ExitPrompt texts={texts} name={title} answer={answer} onLeave={leave} />)
  }
}
