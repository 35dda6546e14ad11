/*
 * Tests the firmware rule in two layers. The table feeds versions and minima straight to the pure
 * comparison, while the last test pairs a simulated Glisane and runs the whole check, including
 * the new read from the device. That test walks one device through several states in turn, so its
 * steps depend on their order.
 */
import { DeviceSubType, DeviceType, OdmCode } from '@qv/qde-engine/protocol/enumerations'
import { updateConnectedDevice } from '@qv/qde-engine/stores/connectionsStore'
import { useScanStateStore } from '@qv/qde-engine/stores/scanStore'
import { setConfigurations } from '@qv/services/configuration/configurationStore'
import { after, pass, playDevices } from '@qv/testing/playDevices'
import { BLEDeviceService } from '../../operations/BLEDeviceService'
import { checkFirmware } from './checkFirmware'
import { needsFirmwareUpdate } from './needsFirmwareUpdate'

playDevices()

// The first two rows show that versions compare number by number: 1.9.9 is older than 1.10.0,
// though plain text order would say the opposite. An unknown maker has no minimum, the maker does
// not matter for a Corvessa, and a device without a known version does not count as too old.
test.each([
  [DeviceType.Glisane, OdmCode.Flex, '1.9.9', true],
  [DeviceType.Glisane, OdmCode.Flex, '1.10.0', false],
  [DeviceType.Glisane, OdmCode.Rosti, '0.1', false],
  [DeviceType.Glisane, OdmCode.Unknown, '0.1', false],
  [DeviceType.Corvessa, OdmCode.Flex, '1.99', true],
  [DeviceType.Corvessa, OdmCode.Flex, undefined, false],
])('type %s of maker %s with firmware %s: too old is %s', (type, odmCode, version, expected) => {
  const device = { type, odmCode, orvantaDeviceFirmwareVersion: version }
  const minima = {
    MIN_FIRMWARE_VERSION_GLISANE_FLEX: '1.10.0',
    MIN_FIRMWARE_VERSION_GLISANE_ROSTI: '',
    MIN_FIRMWARE_VERSION_CORVESSA: '2.0',
  }
  expect(needsFirmwareUpdate(device, minima)).toBe(expected)
})

/**
 * Scans, connects to the first result and builds the device record from the live device. An empty
 * scan throws here, so a failure is not mistaken for one of the firmware check.
 */
async function pairGlisane() {
  await after(
    9000,
    BLEDeviceService.startDeviceScan(DeviceType.Glisane, DeviceSubType.Undefined, 8000),
  )
  const [found] = useScanStateStore.getState().scanResults
  if (!found) throw new Error('Nothing found')
  const live = await after(5000, BLEDeviceService.connectToDevice({ ...found }, 30_000))
  return { live, device: BLEDeviceService.createDeviceForBLEDevice(live, '') }
}

/**
 * Sets the same minimum for both Glisane makers, so the test does not depend on which one the
 * simulated device has.
 */
const requireVersion = (version: string) =>
  setConfigurations({
    MIN_FIRMWARE_VERSION_GLISANE_FLEX: version,
    MIN_FIRMWARE_VERSION_GLISANE_ROSTI: version,
  })

test('a device that seems too old is asked before its owner must update', async () => {
  const { live, device } = await pairGlisane()
  const own = live.orvantaDeviceFirmwareVersion ?? ''
  const simulated = bench.devices.find('Glisane')
  const check = () => after(20_000, checkFirmware(device, 'Test'))

  requireVersion(own)
  // Makes the stored version stale while the device itself still meets the minimum. The check has
  // to read the device again to arrive at `good`.
  updateConnectedDevice(live.id, { orvantaDeviceFirmwareVersion: '0.0.1' })
  expect(await check()).toBe('good')

  requireVersion('99.0')
  expect(await check()).toBe('too old')

  await simulated.fault('readInfo', 'refused')
  requireVersion(own)
  // The earlier checks stored the device's real version, so it is made stale again. With the read
  // refused, the doubt cannot be cleared and the answer stays `too old`.
  updateConnectedDevice(live.id, { orvantaDeviceFirmwareVersion: '0.0.1' })
  expect(await check()).toBe('too old')

  // The refused read left 0.0.1 in the store, so the next check still tries to reach the device
  // instead of stopping early with `good`.
  await simulated.leave()
  await pass(10_000)
  expect(await check()).toBe('not connected')
})
