/*
 * Takes a simulated device through the app's own pairing: scan, connect, mark as valid, make a
 * record and add it to the device store. The stores are emptied first, so that nothing from an
 * earlier test counts as paired or connected.
 */
import { BLEDeviceService } from '@qv/device-management-feature/operations/BLEDeviceService'
import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { RwmGattClientService } from '@qv/qde-engine/client/RwmGattClientService'
import { DeviceSubType, DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useConnectionsStateStore } from '@qv/qde-engine/stores/connectionsStore'
import { useFirmwareStateStore } from '@qv/qde-engine/stores/firmwareStore'
import { useScanStateStore } from '@qv/qde-engine/stores/scanStore'
import { waitFor } from '@testing-library/react'

/** For tests that draw screens: devices live fifty times as fast, and this one is the person's. */
export async function pairDevice(name: string) {
  useDeviceStore.setState({ devices: [], error: false })
  useConnectionsStateStore.setState({ deviceConnections: new Map() })
  useFirmwareStateStore.setState({ firmwareStatuses: new Map() })
  bench.speed(50)
  await RwmGattClientService.getInstance().init2('production', 'US')
  const simulated = bench.devices.find(name)
  // Any name but `Glisane` is scanned for as a Corvessa.
  const type = name === 'Glisane' ? DeviceType.Glisane : DeviceType.Corvessa
  await BLEDeviceService.startDeviceScan(type, DeviceSubType.Undefined, 8000)
  // The throw makes `waitFor` look again until the scan has listed this very device, matched by
  // id.
  const found = await waitFor(() => {
    const result = useScanStateStore.getState().scanResults.find(it => it.id === simulated.id)
    if (!result) throw new Error(`${name} was not found`)
    return result
  })
  const live = await BLEDeviceService.connectToDevice({ ...found }, 30_000)
  BLEDeviceService.setDeviceValid(live.id)
  const device = BLEDeviceService.createDeviceForBLEDevice(live, '')
  useDeviceStore.getState().addDevice(device)
  // The test gets both sides: the app's record, and the simulated device behind it.
  return { device, simulated }
}
