import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import {
  checkPermissionState,
  PermissionState,
  requestBluetoothPermissions,
} from '@qv/qde-engine/stores/bluetoothStore'
import { describeError } from '@qv/services/logging/describeError'
import { Logger } from '@qv/services/logging/Logger'
import { useRef } from 'react'
import { BluetoothOffAlert } from '../alerts/BluetoothOffAlert'
import { getBluetoothObstacle } from './bluetoothObstacle'

async function ask() {
  try {
    const state = await checkPermissionState()
    if (state === PermissionState.NotYetGranted) await requestBluetoothPermissions()
  } catch (error) {
    // Goes on: what needs Bluetooth fails by itself if it may not use it.
    Logger.warn('Bluetooth permissions not read', { error: describeError(error) })
  }
}

/**
 * For what needs the permission to use Bluetooth: asks for it and goes on. Where it is refused, an
 * alert leads to the phone's settings, and goes on once it is given there.
 */
export function useBluetoothPermission() {
  const { show } = usePanels()
  const closeLast = useRef<() => void>(undefined)

  return async function withPermission(goOn: () => void) {
    // The button can be pressed again beside its alert.
    closeLast.current?.()
    await ask()
    if (getBluetoothObstacle() !== 'forbidden') return goOn()
    closeLast.current = show(answer => (
      <BluetoothOffAlert obstacle="forbidden" onCancelPress={answer()} onReturn={answer(goOn)} />
    ))
  }
}
