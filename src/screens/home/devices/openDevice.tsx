/*
 * Decides which screen opens for a device, going by its live connection in the connections store
 * and not by the firmware details of the device handed in. If the stored details call for an
 * update, they are refreshed first and the store is read once more before the route is chosen. A
 * device that turns out not to be connected gets an alert, whose retry runs the whole decision
 * again.
 */
import { Logger } from '@pelto/services/logging/Logger'
import type { OpenRoute } from '@pelto/services/navigation/useOpenRoute'
import {
  type Device,
  DeviceDisconnectedAlert,
  DMNotConnectedError,
  refreshDeviceInfo,
  useDeviceUpdateRouteStore,
} from '@qv/device-management-feature'
import { showOverlay } from '@qv/mobile-ui'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useConnectionsStateStore } from '@qv/qde-engine/stores/connectionsStore'
import { needsFirmwareUpdate } from './needsFirmwareUpdate'

const lineNames: Record<DeviceType, string> = {
  [DeviceType.Unknown]: 'Unknown',
  [DeviceType.Glisane]: 'Glisane',
  [DeviceType.Corvessa]: 'Corvessa',
}

const liveDevice = ({ serialNumber }: Device) =>
  useConnectionsStateStore.getState().getDeviceConnection(serialNumber)?.device

function openOverview(device: Device, openRoute: OpenRoute) {
  const screen = 'DEVICE_OVERVIEW'
  Logger.event(
    'homepage_quickDevice_navigate',
    'DeviceCard',
    { screen, device: { ...device, deviceType: lineNames[device.deviceType] } },
    'devicecard-quickdevice-navigate-device',
  )
  // Above the tab's first screen, so that back leads to all devices.
  openRoute('Devices', { screen, initial: false, params: { device } })
}

/**
 * The route call carries no params, so the first screen and its device go into the store, and they
 * must be there before the stack opens.
 */
function openRequiredUpdate(device: Device, openRoute: OpenRoute) {
  const { setInitialRoute, setInitialParams } = useDeviceUpdateRouteStore.getState()
  setInitialRoute('DEVICE_UPDATE_REQUIRED')
  setInitialParams({ device })
  openRoute('DEVICE_UPDATE_STACK')
}

const askToConnect = (device: Device, retry: () => void) =>
  showOverlay(answer => (
    <DeviceDisconnectedAlert device={device} onClosePress={answer()} onRetryPress={answer(retry)} />
  ))

/** Opens a device's overview or, while its firmware is too old for the market, the update. */
export async function openDevice(device: Device, openRoute: OpenRoute): Promise<void> {
  const live = liveDevice(device)
  if (!live) return
  // Without an id there is nothing to refresh by, so the overview opens and the firmware is not
  // checked.
  if (!live.id || !needsFirmwareUpdate(live)) return openOverview(device, openRoute)
  try {
    // What is stored may be older than an update that was made elsewhere.
    await refreshDeviceInfo(live.id)
  } catch (error) {
    if (error instanceof DMNotConnectedError)
      return void askToConnect(device, () => void openDevice(device, openRoute))
    Logger.error(
      'Device Management:: check for required firmware update:: refreshDeviceInfo failed',
      'DeviceCard',
      error,
      { device },
    )
    // Any other failure leaves the earlier verdict standing: the stored details called for an
    // update.
    return openRequiredUpdate(device, openRoute)
  }
  // `live` was taken before the refresh, so the store is asked again. The connection may be gone
  // by now, in which case undefined is passed on.
  if (needsFirmwareUpdate(liveDevice(device))) openRequiredUpdate(device, openRoute)
  else openOverview(device, openRoute)
}
