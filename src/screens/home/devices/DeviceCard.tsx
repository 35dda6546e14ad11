import { accessibility } from '@pelto/services/accessibility'
import { useOpenRoute } from '@pelto/services/navigation/useOpenRoute'
import type { Device } from '@qv/device-management-feature'
import { colors } from '@qv/mobile-ui'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { ConnectionState, useConnectionsStateStore } from '@qv/qde-engine/stores/connectionsStore'
import { Image, type ImageSource } from 'expo-image'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { cardStyles } from './cardStyles'
import { openDevice } from './openDevice'
import { usePairingAgreement } from './usePairingAgreement'

type Props = {
  device: Device
  /** Its place in the row */
  index: number
  quickDeviceData: { glisaneImage?: ImageSource; corvessaImage?: ImageSource }
}

export function DeviceCard({ device, index, quickDeviceData }: Props) {
  const openRoute = useOpenRoute()
  const askForConsents = usePairingAgreement(device)
  const isConnected = useConnectionsStateStore(
    s =>
      s.getDeviceConnection(device.serialNumber)?.connectionState ===
      ConnectionState.ConnectedAsRwmGattClient,
  )
  const { glisaneImage, corvessaImage } = quickDeviceData
  const label = `device-card-${index}`
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => askForConsents(() => void openDevice(device, openRoute))}
      style={cardStyles.card}
      {...accessibility(label)}
    >
      <Image
        source={device.deviceType === DeviceType.Glisane ? glisaneImage : corvessaImage}
        contentFit="contain"
        transition={200}
        style={styles.picture}
        {...accessibility(`${label}-image`)}
      />
      <Text
        numberOfLines={2}
        ellipsizeMode="tail"
        style={[cardStyles.name, styles.name]}
        {...accessibility(`${label}-name`)}
      >
        {device.name}
      </Text>
      {isConnected && <View style={styles.connected} {...accessibility(`${label}-status-icon`)} />}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  picture: { width: 60, height: 60, marginRight: 10 },
  name: { width: 105 },
  connected: {
    position: 'absolute',
    top: 10,
    right: 10,
    width: 10,
    height: 10,
    borderRadius: 5,
    backgroundColor: colors.accentC40,
  },
})
