import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { permissions } from '@qv/platform/permissions'
import { bluetoothPermissions } from '@qv/platform/permissions/bluetoothPermissions'
import { phone } from '@qv/platform/phone'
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

/**
 * Android calls a question that people have left without an answer refused for good, too. Only asking
 * again tells, and shows nothing where they have refused.
 */
async function askAgain() {
  await permissions.requestMultiple(bluetoothPermissions())
  await checkPermissionState()
}

async function ask() {
  try {
    const state = await checkPermissionState()
    if (state === PermissionState.NotYetGranted) await requestBluetoothPermissions()
    if (state === PermissionState.Blocked && phone.platform === 'android') await askAgain()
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
