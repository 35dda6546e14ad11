import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { systemSettings } from '@qv/platform/systemSettings'
import { useBluetoothStateStore } from '@qv/qde-engine/stores/bluetoothStore'
import { Logger } from '@qv/services/logging/Logger'
import { useRef } from 'react'
import { BluetoothOffAlert } from '../alerts/BluetoothOffAlert'

const openBluetoothSettings = () =>
  systemSettings
    .openBluetooth()
    .catch(error => Logger.error('Bluetooth settings not opened', 'useBluetoothGate', error))

/**
 * For what needs Bluetooth: goes on at once while it is on. Otherwise an alert says so, and the
 * person may go on all the same, with `isOn` false.
 */
export function useBluetoothGate() {
  const { show } = usePanels()
  const closeLast = useRef<() => void>(undefined)

  return function withBluetooth(goOn: (isOn: boolean) => void) {
    // A touch beside the alert reaches the screen again.
    closeLast.current?.()
    if (useBluetoothStateStore.getState().isEnabled) return goOn(true)
    closeLast.current = show(answer => (
      <BluetoothOffAlert
        onGoToSettingsPress={answer(openBluetoothSettings)}
        onCancelPress={answer()}
        onTryAnywayPress={answer(() => goOn(false))}
      />
    ))
  }
}
