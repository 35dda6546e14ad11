import type { Device } from '@qv/device-records/devices/Device'
import { getDeviceColors } from '@qv/device-records/palette/deviceColors'
import { useAgreementSheet } from '@qv/mobile-ui/agreements/useAgreementSheet'
import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useNavigation } from '@react-navigation/native'
import { DeviceDisconnectedAlert } from '../../alerts/DeviceDisconnectedAlert'
import { useDeviceUpdateRouteStore } from '../../routeStores'
import { getLiveDevice } from '../state/useLiveDevice'
import { checkFirmware } from './checkFirmware'
import { needsFirmwareUpdate } from './needsFirmwareUpdate'

type Options = {
  /** The name of the source file that asks, for the log */
  source: string
  openOverview: (device: Device) => void
}

/**
 * What a press on a device does: asks for the consents that it needs, and then opens its overview
 * or, while its firmware is too old for the market, the update.
 */
export function useOpenDevice({ source, openOverview }: Options) {
  const navigation = useNavigation()
  const askForConsents = useAgreementSheet()
  const { run, showOne } = usePanels()

  const openRequiredUpdate = (device: Device) =>
    useDeviceUpdateRouteStore.open(navigation, 'DEVICE_UPDATE_REQUIRED', { device })

  const askToConnect = (device: Device) =>
    showOne(answer => (
      <DeviceDisconnectedAlert
        device={device}
        onClosePress={answer()}
        onRetryPress={answer(() => open(device))}
      />
    ))

  function open(device: Device) {
    const live = getLiveDevice(device)
    run({
      // Only firmware that seems too old is read anew from the device, which takes a while.
      isQuiet: !needsFirmwareUpdate(live),
      color: getDeviceColors(live?.type, live?.subType).distractor,
      work: () => checkFirmware(device, source),
      done(firmware) {
        if (!navigation.isFocused()) return
        if (firmware === 'good') openOverview(device)
        else if (firmware === 'too old') openRequiredUpdate(device)
        else askToConnect(device)
      },
      failed: () => askToConnect(device),
    })
  }

  return (device: Device) => {
    const isBodyDevice = device.deviceType === DeviceType.Corvessa
    askForConsents(isBodyDevice ? 'corvessa-pairing' : 'pairing', () => open(device))
  }
}
