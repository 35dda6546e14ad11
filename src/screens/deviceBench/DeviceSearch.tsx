/*
 * Finds devices by scanning, adds simulated ones to the bench, and connects what a scan has found.
 * A search only starts the scan; its results and its running state come back through the scan
 * store, which the component reads. Pressing a result leads to pairing, or, for a device in DFU
 * mode, to a firmware update followed by a new search. Progress of such an update arrives through
 * the firmware store, keyed by device id. Searches and connections share one error line.
 */
import { BLEDeviceService } from '@qv/device-management-feature/operations/BLEDeviceService'
import { paragraphBold, small } from '@qv/mobile-ui/tokens/typography'
import {
  DeviceSubType,
  DeviceType,
  getDeviceSubType,
  requestBluetoothPermissions,
  type ScannedDevice,
  useFirmwareStateStore,
  useScanStateStore,
} from '@qv/qde-engine'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { useState } from 'react'
import { Text, View } from 'react-native'
import { BenchButton } from './BenchButton'
import { benchStyles } from './benchStyles'
import { pairDevice } from './savedDevices'
import { updateFirmware } from './updateFirmware'

/**
 * Length of a scan in milliseconds, so 8 seconds.
 */
const scanMs = 8000

/** The form in which the market sells a device. */
const subTypeOf = (type: DeviceType) =>
  getDeviceSubType(type, getLocalization(LocalizationFormat.JUST_COUNTRY))

/**
 * Permission is asked for first, as the scan needs Bluetooth access. If the request throws, no
 * scan starts and the error passes to the button that called this.
 */
async function search(type: DeviceType) {
  await requestBluetoothPermissions()
  await BLEDeviceService.startDeviceScan(type, subTypeOf(type), scanMs)
}

/**
 * The name carries the family that fits the market's subtype, then a running number: with two
 * devices on the bench, the next one ends in 3.
 */
function addBodyDevice() {
  const isTandrel = subTypeOf(DeviceType.Corvessa) === DeviceSubType.Tandrel
  const place = bench.devices.list().length + 1
  bench.devices.add({ name: `${isTandrel ? 'QVBodrix B' : 'OrvantaBodrix C'}${place}` })
}

/**
 * A device in DFU mode cannot be paired as it is, so it gets firmware first. The update is
 * awaited, so a failed one throws before the new search begins. Pairing then takes a second press,
 * on the result of that search.
 */
async function connect(device: ScannedDevice) {
  if (device.isDFUMode) {
    await updateFirmware(device.id)
    // It is found as a normal device from now on.
    return search(device.type)
  }
  await pairDevice(device)
}

/**
 * Only undefined means that no update has reported yet. A percent of 0 already reads "New
 * firmware: 0 %", and 49.6 is rounded to 50.
 */
const recoveryText = (percent: number | undefined) =>
  percent === undefined ? 'Waits for new firmware' : `New firmware: ${Math.round(percent)} %`

export function DeviceSearch() {
  const isScanning = useScanStateStore(s => s.isScanning)
  const found = useScanStateStore(s => s.scanResults)
  const updates = useFirmwareStateStore(s => s.firmwareStatuses)
  const [error, setError] = useState<string>()
  return (
    <View style={benchStyles.card}>
      <View style={benchStyles.row}>
        <BenchButton
          label="Find facial devices"
          run={() => search(DeviceType.Glisane)}
          onError={setError}
        />
        <BenchButton
          label="Find body devices"
          run={() => search(DeviceType.Corvessa)}
          onError={setError}
        />
        <BenchButton
          label="Add a facial device"
          run={() => bench.devices.add({ line: 'facial' })}
          quiet
        />
        <BenchButton label="Add a body device" run={addBodyDevice} quiet />
      </View>
      {found.map(device => (
        <View key={device.id} style={benchStyles.between}>
          <View style={benchStyles.fill}>
            <Text style={paragraphBold}>{device.name}</Text>
            {device.isDFUMode && (
              <Text style={small}>{recoveryText(updates.get(device.id)?.percentComplete)}</Text>
            )}
          </View>
          <BenchButton
            label={device.isDFUMode ? 'Restore' : 'Connect'}
            run={() => connect(device)}
            onError={setError}
          />
        </View>
      ))}
      {isScanning && <Text style={[small, benchStyles.muted]}>Looking around …</Text>}
      {!isScanning && found.length === 0 && (
        <Text style={[small, benchStyles.muted]}>No search has found a device yet.</Text>
      )}
      {error !== undefined && <Text style={[small, benchStyles.error]}>{error}</Text>}
    </View>
  )
}
