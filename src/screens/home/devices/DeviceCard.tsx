/*
 * Draws one device as a card with its picture, its name and a dot while it is connected. A press
 * does not navigate by itself: it goes to the opener from the hook, which is given this card's own
 * way to the overview. That way logs the event and then opens the screen.
 */
import {
  type Device,
  openDeviceScreen,
  useIsConnected,
  useOpenDevice,
} from '@qv/device-management-feature'
import { colors } from '@qv/mobile-ui'
import { FittingText } from '@qv/mobile-ui/button/FittingText'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { accessibility } from '@qv/services/accessibility'
import { Logger } from '@qv/services/logging/Logger'
import { useNavigation } from '@react-navigation/native'
import { Image, type ImageSource } from 'expo-image'
import { Pressable, StyleSheet, View } from 'react-native'
import { cardStyles } from './cardStyles'

/**
 * The record type asks for a name for each device type, so a new one does not compile until it is
 * named here.
 */
const lineNames: Record<DeviceType, string> = {
  [DeviceType.Unknown]: 'Unknown',
  [DeviceType.Glisane]: 'Glisane',
  [DeviceType.Corvessa]: 'Corvessa',
}

/**
 * The event carries a copy of the device with its type as a word. The device itself stays as it is
 * for the navigation that follows.
 */
function logOpened(screen: string, device: Device) {
  Logger.event(
    'homepage_quickDevice_navigate',
    'DeviceCard',
    { screen, device: { ...device, deviceType: lineNames[device.deviceType] } },
    'devicecard-quickdevice-navigate-device',
  )
}

type Props = {
  device: Device
  /** Its place in the row */
  index: number
  quickDeviceData: { glisaneImage?: ImageSource; corvessaImage?: ImageSource }
}

/**
 * A device that is not a Glisane gets the Corvessa picture, one of unknown type included. The
 * labels follow the place in the row, so the third card is 'device-card-2' whichever device it
 * shows.
 */
export function DeviceCard({ device, index, quickDeviceData }: Props) {
  const navigation = useNavigation()
  const isConnected = useIsConnected(device)
  const openDevice = useOpenDevice({
    source: 'DeviceCard',
    // Logged here and not on the press, so a press that does not reach the overview is not
    // recorded as a visit to it.
    openOverview: () => {
      logOpened('DEVICE_OVERVIEW', device)
      openDeviceScreen(navigation, 'DEVICE_OVERVIEW', { device })
    },
  })
  const { glisaneImage, corvessaImage } = quickDeviceData
  const label = `device-card-${index}`
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => openDevice(device)}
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
      <FittingText
        fits
        numberOfLines={2}
        style={[cardStyles.name, styles.name]}
        {...accessibility(`${label}-name`)}
      >
        {device.name}
      </FittingText>
      {isConnected && <View style={styles.connected} {...accessibility(`${label}-status-icon`)} />}
    </Pressable>
  )
}

/**
 * The fixed name width, where the shared style only sets a limit, makes the cards equally wide: 16
 * + 60 + 10 + 105 + 16 = 207. The dot is placed absolutely, so it moves nothing when it appears.
 */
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
