import type { StoreApi } from 'zustand'
import { createOnTop, type RunAlert } from '../../run/onTop'
import type { RunBusy } from '../../run/RunBusyPanel'
import { createScope, type Scope } from '../../run/scope'
import type { RoutineAlertKind, RoutineRunView } from './routineRunPorts'
import { TimedAlertType } from './runStates'

const timedAlertMs = {
  [TimedAlertType.Skip]: 10_000,
  [TimedAlertType.WrongDuration]: 30_000,
  [TimedAlertType.EndRoutine]: 10_000,
}

/**
 * What a run puts over its page. Each thing belongs to a part of the run and goes with it, whether
 * or not the person has answered.
 */
export function createRunPanels({ getState, setState }: StoreApi<RoutineRunView>) {
  const { showBusy, hideBusy } = createOnTop<RoutineAlertKind>(getState, setState)
  /** The latest on top. What it covers comes back when it has gone. */
  let alerts: RunAlert<RoutineAlertKind>[] = []
  let timed: Scope | undefined
  let goOn = () => {}

  function change(changed: typeof alerts) {
    alerts = changed
    setState({ alert: alerts.at(-1) })
    if (!alerts.length) goOn()
  }

  function showAlert(scope: Scope, { kind, goOn, giveUp }: RunAlert<RoutineAlertKind>) {
    if (!scope.isOpen()) return
    const withdraw = scope.atEnd(() => change(alerts.filter(it => it !== alert)))
    const closing = (action: () => void) => () => {
      if (!alerts.includes(alert)) return
      withdraw()
      action()
    }
    const alert = { kind, goOn: goOn && closing(goOn), giveUp: closing(giveUp) }
    change([...alerts.filter(it => it.kind !== kind), alert])
  }

  return {
    showAlert,

    /** Whether the person wants to go on */
    ask: (scope: Scope, kind: RoutineAlertKind) =>
      new Promise<boolean>(answer =>
        showAlert(scope, { kind, goOn: () => answer(true), giveUp: () => answer(false) }),
      ),

    /** Resolves when no alert is open. */
    answers: () =>
      new Promise<void>(resolve => {
        goOn = resolve
        if (!alerts.length) resolve()
      }),

    /** Returns a function that hides it. */
    showBusy(scope: Scope, busy: RunBusy) {
      showBusy(busy)
      return scope.atEnd(hideBusy)
    },

    /** Asks for something on the device, and goes by itself. */
    showTimedAlert(scope: Scope, type: TimedAlertType, minutes = 0) {
      timed?.end()
      timed = createScope(scope)
      timed.atEnd(() => setState({ timedAlert: undefined }))
      timed.later(timedAlertMs[type], timed.end)
      setState({ timedAlert: { type, minutes, dismiss: timed.end } })
    },
    timedAlert: () => getState().timedAlert?.type,
  }
}

export type RunPanels = ReturnType<typeof createRunPanels>
