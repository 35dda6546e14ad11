/*
 * Renders one device connection as a card: name and state on top, then a line of facts, the
 * activity, the buttons and the controls. The connection comes in as a prop and is read afresh at
 * each render; the only state kept here is the last error of the firmware update. The device's id
 * ties the parts together, since the activity, the update and the controls each look the device up
 * by it.
 */
import { colors } from '@qv/mobile-ui/tokens/colors'
import { h4, small } from '@qv/mobile-ui/tokens/typography'
import { ConnectionState, type DeviceConnection, DeviceType, WakeStatus } from '@qv/qde-engine'
import { useState } from 'react'
import { Text, View } from 'react-native'
import { BenchButton } from './BenchButton'
import { benchStyles } from './benchStyles'
import { DeviceActivity } from './DeviceActivity'
import { DeviceControls } from './DeviceControls'
import { forgetDevice } from './savedDevices'
import { updateFirmware } from './updateFirmware'

/**
 * As a Record over the enum, this makes the type check fail when a wake status is added without a
 * text.
 */
const wakeTexts: Record<WakeStatus, string> = {
  [WakeStatus.Asleep]: 'asleep',
  [WakeStatus.Awake]: 'awake',
  [WakeStatus.ChargerConnected]: 'on its charger',
}

/** One known device: what the app knows of it, what it runs, and what a hand can do with it. */
export function DeviceCard({ connection }: { connection: DeviceConnection }) {
  const { device, connectionState } = connection
  const { id } = device
  const [error, setError] = useState<string>()
  // Decides the colour and wording of the state, and whether an update may be offered. In any
  // other state the raw connectionState is shown as text.
  const isConnected = connectionState === ConnectionState.ConnectedAsRwmGattClient
  const isBody = device.type === DeviceType.Corvessa
  // Entries that do not apply become false and are dropped by filter(Boolean) before the join, so
  // no stray dots appear. The wake status is compared with undefined because an enum member may be
  // 0. A battery at 0 still shows, as "0 %" is a non-empty string.
  const facts = [
    device.orvantaDeviceSerialNumber,
    `${device.batteryLevel} %`,
    device.wakeStatus !== undefined && wakeTexts[device.wakeStatus],
    !isBody && (device.tcsHeadId ? `head ${device.tcsHeadId}` : 'no head'),
    `firmware ${device.orvantaDeviceFirmwareVersion}`,
    `owner ${device.userId}`,
  ]
  return (
    <View style={benchStyles.card}>
      <View style={benchStyles.between}>
        <Text style={[h4, benchStyles.fill]}>{device.name}</Text>
        <Text style={[small, { color: isConnected ? colors.success600 : colors.neutral800 }]}>
          {isConnected ? 'Connected' : connectionState}
        </Text>
      </View>
      <Text style={[small, benchStyles.muted]}>{facts.filter(Boolean).join(' · ')}</Text>
      <DeviceActivity id={id} />
      <View style={benchStyles.row}>
        {isConnected && device.firmwareUpdateAvailable && (
          <BenchButton label="Update firmware" run={() => updateFirmware(id)} onError={setError} />
        )}
        <BenchButton label="Forget" run={() => forgetDevice(device)} quiet />
      </View>
      {error !== undefined && <Text style={[small, benchStyles.error]}>{error}</Text>}
      <DeviceControls id={id} />
    </View>
  )
}
