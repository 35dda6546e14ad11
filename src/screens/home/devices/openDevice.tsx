import { Logger } from '@pelto/services/logging/Logger'
import {
  type Device,
  DeviceDisconnectedAlert,
  DMNotConnectedError,
  refreshDeviceInfo,
  useDeviceUpdateRouteStore,
} from '@qv/device-management-feature'
import { createOverlay, useOverlayStore } from '@qv/mobile-ui'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useConnectionsStateStore } from '@qv/qde-engine/stores/connectionsStore'
import type { RouteNavigation } from '../useRouteNavigation'
import { needsFirmwareUpdate } from './needsFirmwareUpdate'

const lineNames: Record<DeviceType, string> = {
  [DeviceType.Unknown]: 'Unknown',
  [DeviceType.Glisane]: 'Glisane',
  [DeviceType.Corvessa]: 'Corvessa',
}

const liveDevice = ({ serialNumber }: Device) =>
  useConnectionsStateStore.getState().getDeviceConnection(serialNumber)?.device

function openOverview(device: Device, navigation: RouteNavigation) {
  const screen = 'DEVICE_OVERVIEW'
  Logger.event(
    'homepage_quickDevice_navigate',
    'DeviceCard',
    { screen, device: { ...device, deviceType: lineNames[device.deviceType] } },
    'devicecard-quickdevice-navigate-device',
  )
  // Above the tab's first screen, so that back leads to all devices.
  navigation.navigate('Devices', { screen, initial: false, params: { device } })
}

function openRequiredUpdate(device: Device, navigation: RouteNavigation) {
  const { setInitialRoute, setInitialParams } = useDeviceUpdateRouteStore.getState()
  setInitialRoute('DEVICE_UPDATE_REQUIRED')
  setInitialParams({ device })
  navigation.navigate('DEVICE_UPDATE_STACK')
}

function askToConnect(device: Device, retry: () => void) {
  const { pushOverlay, removeOverlay } = useOverlayStore.getState()
  const close = () => removeOverlay(alert.id)
  const alert = createOverlay(
    <DeviceDisconnectedAlert
      device={device}
      onClosePress={close}
      onRetryPress={() => {
        close()
        retry()
      }}
    />,
  )
  pushOverlay(alert)
}

/** Opens a device's overview or, while its firmware is too old for the market, the update. */
export async function openDevice(device: Device, navigation: RouteNavigation): Promise<void> {
  const live = liveDevice(device)
  if (!live) return
  if (!live.id || !needsFirmwareUpdate(live)) return openOverview(device, navigation)
  try {
    // What is stored may be older than an update that was made elsewhere.
    await refreshDeviceInfo(live.id)
  } catch (error) {
    if (error instanceof DMNotConnectedError)
      return askToConnect(device, () => void openDevice(device, navigation))
    Logger.error(
      'Device Management:: check for required firmware update:: refreshDeviceInfo failed',
      'DeviceCard',
      error,
      { device },
    )
    return openRequiredUpdate(device, navigation)
  }
  if (needsFirmwareUpdate(liveDevice(device))) openRequiredUpdate(device, navigation)
  else openOverview(device, navigation)
}
