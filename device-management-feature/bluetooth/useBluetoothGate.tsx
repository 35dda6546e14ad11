import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { useBluetoothStateStore } from '@qv/qde-engine/stores/bluetoothStore'
import { useRef } from 'react'
import { BluetoothOffAlert } from '../alerts/BluetoothOffAlert'

/**
 * For what needs Bluetooth: goes on at once unless it is off. Then an alert says so until Bluetooth
 * is back, and the person may go on all the same, with `isOn` false.
 */
export function useBluetoothGate() {
  const { show } = usePanels()
  const closeLast = useRef<() => void>(undefined)

  return function withBluetooth(goOn: (isOn: boolean) => void) {
    // The button can be pressed again beside its alert.
    closeLast.current?.()
    if (useBluetoothStateStore.getState().isEnabled !== false) return goOn(true)
    closeLast.current = show(answer => (
      <BluetoothOffAlert
        onCancelPress={answer()}
        onTryAnywayPress={answer(() => goOn(false))}
        onReturn={answer(() => goOn(true))}
      />
    ))
  }
}
