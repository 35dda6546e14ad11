import type { StoreApi } from 'zustand'
import type { Scope } from '../../run/scope'
import type { RoutineResult, RoutineRunOptions, RoutineRunView } from './routineRunPorts'
import type { RunPanels } from './runPanels'

type Options = {
  /** Ends when the result is shown */
  page: Scope
  ports: RoutineRunOptions['ports']
  panels: RunPanels
  view: StoreApi<RoutineRunView>
}

type Done = Pick<RoutineResult, 'log' | 'metrics'>

/** Leads from a run that is over to the page that tells what it was worth. */
export function createRunResult({ page, ports, panels, view }: Options) {
  const showScoring = (isScoring: boolean) => view.setState({ isScoring })
  page.atEnd(() => showScoring(false))

  function finish(result: RoutineResult) {
    if (!page.isOpen()) return
    page.end()
    ports.finish(result)
  }

  /** Without a goal no score was due, so none has failed. */
  const finishWithoutScore = (done: Done) => finish({ ...done, hasFailed: ports.asksForScore() })

  async function fetchResult(done: Done): Promise<void> {
    const withoutScore = () => finishWithoutScore(done)
    showScoring(ports.counts())
    try {
      const award = await page.whileOpen(ports.fetchResult(done.log))
      finish({ ...done, award, hasFailed: false })
    } catch (error) {
      if (!ports.isAccountError(error)) {
        ports.logError('Device Management:: getCorvessaKexiScore failed', error)
        return withoutScore()
      }
      showScoring(false)
      ports.logError('Device Management:: queryKexiScore:: getAccessToken failed', error)
      const goOn = () => void fetchResult(done)
      panels.showAlert(page, { kind: 'accountError', goOn, giveUp: withoutScore })
    }
  }

  return { finishWithoutScore, fetchResult }
}
