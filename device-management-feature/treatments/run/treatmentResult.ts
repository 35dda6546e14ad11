/*
 * Fetches what a finished run was worth and hands it on to finish. A missing account offers
 * another try, and any other failure ends the run without a score. isScoring in the view is true
 * while the request is under way.
 */
import type { TreatmentLog } from '@qv/device-records/treatments/TreatmentLog'
import type { StoreApi } from 'zustand/vanilla'
import type { createOnTop } from '../../run/onTop'
import type { RunAlertKind, RunView, TreatmentRunOptions } from './treatmentRunPorts'

type Ports = TreatmentRunOptions['ports']

type Options = {
  ports: Ports
  view: StoreApi<RunView>
  showAlert: ReturnType<typeof createOnTop<RunAlertKind>>['showAlert']
  log: TreatmentLog
  hasLeft: () => boolean
  finish: Ports['finish']
}

/** Asks what a run that is over was worth, and leads to the page that tells it. */
export function createTreatmentResult({ ports, view, showAlert, log, hasLeft, finish }: Options) {
  const finishWithoutScore = () => finish({ log, hasFailed: true })

  async function fetchResult() {
    if (hasLeft()) return
    view.setState({ isScoring: true })
    try {
      const result = await ports.fetchResult(ports.read().device?.headId ?? '', log)
      // Needs no check for having left: the finish that treatmentRun passes in does nothing after
      // that.
      finish({ ...result, hasFailed: false })
    } catch (error) {
      if (hasLeft()) return
      if (ports.failureOf(error) === 'no account') {
        ports.logError('Device Management:: queryKexiScore:: getAccessToken failed', error)
        showAlert({ kind: 'accountError', goOn: fetchResult, giveUp: finishWithoutScore })
      } else {
        ports.logError('Device Management:: getKexiScore failed', error)
        finishWithoutScore()
      }
    } finally {
      // Also runs after the early return above, so the waiting sign does not outlive the request.
      view.setState({ isScoring: false })
    }
  }

  return { fetchResult, finishWithoutScore }
}
