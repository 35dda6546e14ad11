/*
 * Offers a search for two kinds of device and lists what was found, each with a button to connect
 * or restore it. Searches and connections go through one shared Bluetooth client, while progress
 * and results come back through the scan store. Errors from the buttons all land in one message
 * below the list.
 */
import { getLocalization, LocalizationFormat } from '@pelto/localization/localization'
import { paragraphBold, small } from '@qv/mobile-ui/tokens/typography'
import {
  DeviceSubType,
  DeviceType,
  getDeviceSubType,
  RwmGattClientService,
  type ScannedDevice,
  useScanStateStore,
} from '@qv/qde-engine'
import { useState } from 'react'
import { Text, View } from 'react-native'
import { BenchButton } from './BenchButton'
import { benchStyles } from './benchStyles'

const scanMs = 8000
const connectMs = 30_000

/**
 * Only Corvessa is narrowed down by country; the other type is searched with an undefined subtype.
 * The empty list is passed as the scan's first argument, and the scan time is 8 seconds.
 */
function search(type: DeviceType) {
  const country = getLocalization(LocalizationFormat.JUST_COUNTRY)
  const subType =
    type === DeviceType.Corvessa ? getDeviceSubType(type, country) : DeviceSubType.Undefined
  return RwmGattClientService.getInstance().startScan([], scanMs, type, subType)
}

/** As the pairing flow does, without its questions. */
async function connect(device: ScannedDevice) {
  // A device in DFU mode gets firmware and nothing more: the early return skips connecting and
  // marking it valid.
  const client = RwmGattClientService.getInstance()
  if (device.isDFUMode) return client.updateFirmware(device.id)
  // The id to mark valid is taken from the connection's result, so a failed connection marks
  // nothing. The spread hands over a shallow copy instead of the store's own object.
  const { id } = await client.initialConnect({ ...device }, connectMs)
  client.setDeviceValid(id)
}

export function DeviceSearch() {
  const isScanning = useScanStateStore(s => s.isScanning)
  const found = useScanStateStore(s => s.scanResults)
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
      </View>
      {found.map(device => (
        <View key={device.id} style={benchStyles.between}>
          <View style={benchStyles.fill}>
            <Text style={paragraphBold}>{device.name}</Text>
            {device.isDFUMode && <Text style={small}>Waits for new firmware</Text>}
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
