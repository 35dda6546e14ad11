import { TreatmentState } from '@qv/qde-engine/protocol/enumerations'
import type { StoreApi } from 'zustand/vanilla'
import type { createOnTop } from '../../run/onTop'
import {
  type RunAlertKind,
  type RunView,
  type TreatmentRunOptions,
  TreatmentRunState,
} from './treatmentRunPorts'
import type { createZoneProgress } from './zoneProgress'

type Options = {
  ports: TreatmentRunOptions['ports']
  view: StoreApi<RunView>
  onTop: ReturnType<typeof createOnTop<RunAlertKind>>
  ring: ReturnType<typeof createZoneProgress>
  /** Whether the run is over: answers to commands then change nothing. */
  isOver: () => boolean
  /** The person does not want to go on. */
  end: () => void
}

const { Running, Pausing, Paused, Resuming, Stopping, Stopped } = TreatmentRunState

/** How a treatment stands still and goes on, at the phone's word or by the device's own button. */
export function createPausing({ ports, view, onTop, ring, isOver, end }: Options) {
  const { read, commands, logError } = ports
  const { showAlert, showBusy, hideBusy } = onTop
  const { getState: get, setState: set } = view

  /** The device or the person has gone on before the command was answered. */
  const isOvertaken = (asked: TreatmentRunState) => isOver() || get().runState !== asked

  function tellFailed(kind: 'pauseFailed' | 'resumeFailed', error: unknown, again: () => void) {
    hideBusy()
    const giveUp = () => {}
    if (ports.failureOf(error) === 'not connected')
      return showAlert({ kind: 'disconnected', goOn: again, giveUp })
    const command = kind === 'pauseFailed' ? 'sendPauseTreatment' : 'sendResumeTreatment'
    logError(`Device Management:: startTreatment:: ${command} failed`, error)
    showAlert({ kind, goOn: again, giveUp })
  }

  async function resume() {
    const { device } = read()
    if (isOver()) return
    if (!device) return showAlert({ kind: 'disconnected', goOn: resume, giveUp: () => {} })
    showBusy('Resuming Treatment')
    set({ runState: Resuming })
    try {
      await commands.resume(device.id)
      if (isOvertaken(Resuming)) return
      set({ isPaused: false })
      ring.move()
      hideBusy()
    } catch (error) {
      if (!isOvertaken(Resuming)) tellFailed('resumeFailed', error, resume)
    }
  }

  /** Rejects if the command fails. */
  async function askToPause(id: string, runState: typeof Pausing | typeof Stopping) {
    showBusy('Pausing Treatment')
    set({ runState })
    await commands.pause(id)
    // A device that has paused already reports nothing new.
    if (!isOvertaken(runState) && read().treatmentState === TreatmentState.Paused) seePause()
  }

  async function pause() {
    const { device } = read()
    if (isOver()) return
    if (!device) return showAlert({ kind: 'disconnected', goOn: pause, giveUp: () => {} })
    try {
      await askToPause(device.id, Pausing)
    } catch (error) {
      if (!isOvertaken(Pausing)) tellFailed('pauseFailed', error, pause)
    }
  }

  function seePause() {
    const { runState } = get()
    const isStopping = runState === Stopping
    if (!isStopping && ![Running, Pausing, Resuming].some(it => it === runState)) return
    ring.hold()
    hideBusy()
    set({ runState: isStopping ? Stopped : Paused, isPaused: true })
    showAlert({ kind: isStopping ? 'stopped' : 'paused', goOn: resume, giveUp: end })
  }

  function seeActivity() {
    const { runState, alert } = get()
    set({ isPaused: false })
    ring.move()
    if (![Paused, Stopped, Resuming].some(it => it === runState)) return
    hideBusy()
    const isSettled = alert && ['paused', 'stopped', 'resumeFailed'].includes(alert.kind)
    set({ runState: Running, alert: isSettled ? undefined : alert })
  }

  return {
    pause,
    resume,
    /** The person wants to leave, and is asked once the device stands still. */
    pauseToLeave: (id: string) => askToPause(id, Stopping),
    /** What the device reports */
    seePause,
    seeActivity,
  }
}
