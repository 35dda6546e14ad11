import type { Device } from '@qv/device-records/devices/Device'
import type { Routine } from '@qv/device-records/routines/Routine'
import { runQuestions } from '@qv/mobile-ui/alerts/lastingPanels'
import { isAtWork } from '@qv/mobile-ui/alerts/usePanels'
import { DeviceSubType } from '@qv/qde-engine/protocol/enumerations'
import { useActiveSessionsStateStore } from '@qv/qde-engine/stores/activeSessionsStore'
import { useNavigation } from '@react-navigation/native'
import { CorvessaLumbraRoutineAlert } from '../../alerts/CorvessaLumbraRoutineAlert'
import { withDemoMode } from '../../alerts/withDemoMode'
import { useBluetoothGate } from '../../bluetooth/useBluetoothGate'
import { logDeviceEvent } from '../../deviceLog'
import { getLiveDevice } from '../../devices/state/useLiveDevice'
import { useRunRoutineRouteStore } from '../../routeStores'

/** The person starts each step of a routine on such a device. */
export const isLedByHand = (device: Device) =>
  getLiveDevice(device)?.subType === DeviceSubType.Tandrel

/** Asks before a routine ends the session that the device runs by itself. */
export function withoutRunningSession(device: Device, goOn: (hasAsked: boolean) => void) {
  const id = getLiveDevice(device)?.id ?? ''
  if (!useActiveSessionsStateStore.getState().sessionStates.get(id)?.sessionActive)
    return goOn(false)
  runQuestions().showOne(answer => (
    <CorvessaLumbraRoutineAlert
      onContinuePress={answer(() => goOn(true))}
      onCancelPress={answer()}
    />
  ))
}

/**
 * Runs a routine on a body device, once the person has agreed to what that changes. `screen` is the
 * name of the caller's file, for the log. With `fromLumbra`, the caller lies over the page of a
 * running session, which closes when the routine ends that session.
 */
export function useRunRoutine(screen: string, fromLumbra = false) {
  const navigation = useNavigation()
  const withBluetooth = useBluetoothGate()

  return function runRoutine(device: Device, routine: Routine) {
    const live = getLiveDevice(device)
    // While a routine is saved or deleted, it would begin below the panel that says so.
    if (!live || isAtWork()) return
    logDeviceEvent('Device_Management_Run_Routine', screen, { routine }, live)
    // The screen's own navigator may be gone by then.
    const root = navigation.getParent() ?? navigation
    withBluetooth(() =>
      withoutRunningSession(device, hasAsked => {
        if (hasAsked && fromLumbra) root.goBack()
        withDemoMode(() => {
          const manual = isLedByHand(device)
          useRunRoutineRouteStore.open(root, 'ROUTINE_RUN', { device, manual, routine })
        })
      }),
    )
  }
}
