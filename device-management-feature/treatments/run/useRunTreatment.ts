import type { Device } from '@qv/device-records/devices/Device'
import type { GlisaneTreatment } from '@qv/device-records/treatments/GlisaneTreatment'
import { isAtWork } from '@qv/mobile-ui/alerts/usePanels'
import { useNavigation } from '@react-navigation/native'
import { useBluetoothGate } from '../../bluetooth/useBluetoothGate'
import { logDeviceError } from '../../deviceLog'
import { getLiveDevice } from '../../devices/state/useLiveDevice'
import { useRunTreatmentRouteStore } from '../../routeStores'
import { getUserSpecificStorageItem, StorageKeys } from '../../userStorage'

/**
 * Runs a treatment on a device: opens the stack that leads through it, where somebody who has not
 * read about the score does that first. `screen` is the name of the caller's file, for the log.
 */
export function useRunTreatment(screen: string) {
  const navigation = useNavigation()
  const withBluetooth = useBluetoothGate()

  return async function runTreatment(device: Device, treatment: GlisaneTreatment) {
    // The run would begin below the busy panel of what is being saved or sent.
    if (isAtWork()) return
    const knowsScore = await getUserSpecificStorageItem(
      StorageKeys.KEXI_SCORE_ONBOARDING_SHOWN,
      true,
    ).catch(error => {
      logDeviceError(
        'Device Management:: getStorageItem failed',
        screen,
        error,
        {},
        getLiveDevice(device),
      )
      return true
    })
    const { open } = useRunTreatmentRouteStore
    const chosen = { device, treatment }
    withBluetooth(() =>
      knowsScore
        ? open(navigation, 'TREATMENT_RUN', chosen)
        : open(navigation, 'KEXI_SCORE_ONBOARDING', { ...chosen, initialRoute: 'TREATMENT_RUN' }),
    )
  }
}
