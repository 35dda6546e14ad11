import { runQuestions } from '@qv/mobile-ui/alerts/lastingPanels'
import { useDemoModeStore } from '../demoModeStore'
import { DemoModeRoutineRunAlert } from './DemoModeRoutineRunAlert'

/** Asks before something that does not count, because demo mode is on. */
export function withDemoMode(goOn: () => void, lumbra = false) {
  if (!useDemoModeStore.getState().enabled) return goOn()
  runQuestions().showOne(answer => (
    <DemoModeRoutineRunAlert
      lumbra={lumbra}
      onContinuePress={answer(goOn)}
      onCancelPress={answer()}
    />
  ))
}
