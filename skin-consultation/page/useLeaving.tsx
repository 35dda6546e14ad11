import { ExitPrompt } from '@qv/common-consultation/sections/ExitPrompt'
import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { accessibility } from '@qv/services/accessibility'
import { Logger } from '@qv/services/logging/Logger'
import { View } from 'react-native'
import { useSkinPages } from '../navigation/useSkinPages'
import { useSkinStore } from '../state/skinStore'

type Section = {
  /** In the page's test identifiers */
  part: string
  /** Where its × leads: to the list of sections, or to the page on which the consultation began */
  closesTo: 'list' | 'start'
  source: string
  events: { closed?: string; tellsEachClose?: boolean }
}

type Answers = {
  /** As the editors call it */
  title: string | undefined
  /** Whether something would be lost */
  isChanged: () => boolean
  /** The answers are again as they were. */
  takeBack: () => void
}

/** Closes a section. Who would lose answers is asked before. */
export function useLeaving(
  { part, closesTo, source, events }: Section,
  { title, isChanged, takeBack }: Answers,
) {
  const texts = useSkinStore(s => s.skinFeatureData)
  const { backToSections, backToStart } = useSkinPages()
  const { showOne } = usePanels()

  return function close() {
    const asks = isChanged()
    if (events.closed && (!asks || events.tellsEachClose)) Logger.event(events.closed, source)
    if (!asks) return closesTo === 'list' ? backToSections() : backToStart()
    const leave = () => {
      takeBack()
      backToSections()
    }
    showOne(answer => (
      <View {...accessibility(`sc-${part}-unsaved-changes-modal`)}>
        <ExitPrompt texts={texts} name={title} leave={answer(leave)} stay={answer()} />
      </View>
    ))
  }
}
