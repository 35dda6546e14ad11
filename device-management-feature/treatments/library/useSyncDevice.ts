/*
 * Gives back a sync function that passes the Bluetooth gate first and then starts the write as
 * device work, with its waiting message and failure alert. Without a device it does nothing.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { fillIn, messageOf } from '@qv/mobile-ui/base/fillIn'
import { useDeviceWork } from '../../alerts/useDeviceWork'
import { useBluetoothGate } from '../../bluetooth/useBluetoothGate'
import { syncKnownPresets } from '../presets/syncKnownPresets'
import type { LibraryTexts } from './treatmentLibraryPage'

/** Writes to the device what the phone keeps for it. */
export function useSyncDevice(
  screen: string,
  device: Device | undefined,
  { presets, ok_string, retry_string }: LibraryTexts,
) {
  const withBluetooth = useBluetoothGate()
  const { start } = useDeviceWork(screen, device)

  return function sync() {
    if (!device) return
    const { serialNumber, name } = device
    withBluetooth(() =>
      start({
        action: 'performSync',
        call: 'sync',
        message: fillIn(presets.sync_distractor_text, name),
        work: () => syncKnownPresets(serialNumber),
        // The name fills "$1" and the error's message "$2", the places that the content query
        // describes. The texts for the two buttons come from the library's common strings.
        failure: error => ({
          title: presets.sync_failed_alert_title,
          message: fillIn(presets.sync_failed_alert_message, name, messageOf(error)),
          okText: ok_string,
          retryText: retry_string,
        }),
      }),
    )
  }
}
