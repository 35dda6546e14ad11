import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useNavigation } from '@react-navigation/native'
import { useRef } from 'react'
import { DeviceDisconnectedAlert } from '../../alerts/DeviceDisconnectedAlert'
import { usePanels } from '../../alerts/usePanels'
import { useDeviceUpdateRouteStore } from '../../routeStores'
import type { Device } from '../Device'
import { checkFirmware } from './checkFirmware'
import { useDeviceAgreement } from './useDeviceAgreement'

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
  const askForConsents = useDeviceAgreement()
  const { show } = usePanels()
  const lastPress = useRef<object>(undefined)

  function openRequiredUpdate(device: Device) {
    const { setInitialRoute, setInitialParams } = useDeviceUpdateRouteStore.getState()
    setInitialRoute('DEVICE_UPDATE_REQUIRED')
    setInitialParams({ device })
    navigation.navigate('DEVICE_UPDATE_STACK')
  }

  const askToConnect = (device: Device) =>
    show(answer => (
      <DeviceDisconnectedAlert
        device={device}
        onClosePress={answer()}
        onRetryPress={answer(() => void open(device))}
      />
    ))

  async function open(device: Device) {
    const press = {}
    lastPress.current = press
    const firmware = await checkFirmware(device, source)
    // Meanwhile the person may have gone elsewhere, or pressed another device.
    if (lastPress.current !== press || !navigation.isFocused()) return
    if (firmware === 'good') openOverview(device)
    else if (firmware === 'too old') openRequiredUpdate(device)
    else askToConnect(device)
  }

  return (device: Device) => {
    const isBodyDevice = device.deviceType === DeviceType.Corvessa
    askForConsents(isBodyDevice ? 'corvessa-pairing' : 'pairing', () => void open(device))
  }
}
