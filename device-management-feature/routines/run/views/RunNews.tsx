/*
 * Turns the page in view into a short text for the screen reader, held in an element that cannot
 * be seen.
 */
import { LiveText } from '@qv/mobile-ui/base/LiveText'
import { StyleSheet } from 'react-native'
import { useRoutineRunPage, useRunSteps } from '../RoutineRunContext'
import type { RunPageName } from '../runPage'

/** Says aloud what has come into view: the person's hands are busy with the device. */
export function RunNews({ page }: { page: RunPageName }) {
  const { texts, manualTexts } = useRoutineRunPage()
  const area = useRunSteps().currentStep?.area.name
  // The Record type makes the compiler ask for an entry when a page name is added.
  const news: Record<RunPageName, (string | undefined)[]> = {
    starting: [texts.preppingDeviceLabel],
    preparation: [area, texts.nextStepInstructions],
    step: [area],
    paused: [texts.pausedLabel, texts.pausedInstructions],
    stepComplete: [texts.stepCompleteHeadline, texts.stepCompleteInstructions],
    idle: [texts.idleLabel, texts.idleInstructions],
    waiting: [area, manualTexts.waitingForStartFinalInstructions],
    alreadyRunning: [manualTexts.alreadyRunningHeadline],
    nothing: [],
  }
  // Missing texts are dropped before joining, so no blank lines arise; `nothing` gives an empty
  // string.
  return <LiveText style={styles.unseen}>{news[page].filter(Boolean).join('\n')}</LiveText>
}

/**
 * Tiny and transparent rather than hidden, because screen readers pass over hidden elements.
 */
const styles = StyleSheet.create({
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', color: 'transparent' },
})
