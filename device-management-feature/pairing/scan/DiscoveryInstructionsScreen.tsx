/*
 * Tells how to make a device discoverable and leads on to the search. The device type picks the
 * colour, the texts and the picture, and type and subtype are passed on to DEVICE_SELECT, so the
 * search concerns the same device line as the instructions. Both continuing and closing are
 * logged.
 */
import { getDeviceColors } from '@qv/device-records/palette/deviceColors'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { pictureSource } from '@qv/services/content/picture'
import { withDefaults } from '@qv/services/content/withDefaults'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { Image } from 'expo-image'
import { ScrollView } from 'react-native'
import { useBluetoothGate } from '../../bluetooth/useBluetoothGate'
import { logDeviceEvent } from '../../deviceLog'
import { devicePicturesEntry } from '../../devicePictures'
import { closeStack } from '../../navigation/closeStack'
import { DevicePage } from '../../page/DevicePage'
import { useDeviceContent } from '../../page/useDeviceContent'
import type { PairingRoutes } from '../pairingRoutes'
import { pairingStyles } from '../pairingStyles'
import { FETCH_ALL_DISCOVERY_INSTRUCTIONS, instructionsDefaults } from './discoveryInstructionsPage'

const source = 'DiscoveryInstructionsScreen'

type Props = NativeStackScreenProps<PairingRoutes, 'DISCOVERY_INSTRUCTIONS'>

/** Tells how to make the device ready to be found. */
export function DiscoveryInstructionsScreen({ navigation, route }: Props) {
  const { deviceType, deviceSubType } = route.params
  const content = useDeviceContent(FETCH_ALL_DISCOVERY_INSTRUCTIONS, source, devicePicturesEntry)
  // Both become empty objects until the content is ready, and likewise if an entry is undefined,
  // so the lookups below need no checks.
  const { result = {}, pictures = {} } = content.status === 'ready' ? content.entries : {}
  const texts = withDefaults(result, instructionsDefaults)
  const withBluetooth = useBluetoothGate()
  // Corvessa has a headline, instructions and a picture of its own; any other type gets the
  // general texts and the Glisane picture.
  const isBody = deviceType === DeviceType.Corvessa

  // Navigation happens inside the gate's callback, so the search does not open until the gate lets
  // the person through. isOn may be false then, which only changes the event name.
  const onContinue = () =>
    withBluetooth(isOn => {
      logDeviceEvent(`Device_Management_Connect${isOn ? '' : '_BL_Off'}`, source, {})
      // This search may open a lone device by itself, unlike the one after a firmware update,
      // which gets false.
      navigation.navigate('DEVICE_SELECT', { deviceType, deviceSubType, autoSelect: true })
    })

  const close = () => {
    logDeviceEvent('Device_Management_Close', source, {})
    closeStack(navigation)
  }

  return (
    <DevicePage
      label="devices-discovery-instructions"
      title={content.status === 'loading' ? undefined : texts.title}
      onClose={close}
      content={content}
      color={getDeviceColors(deviceType, deviceSubType).primaryB}
      foot={<QVButton block btnText={texts.connect_button_text} onPress={onContinue} />}
    >
      <ScrollView contentContainerStyle={pairingStyles.content}>
        <Heading style={pairingStyles.headline}>
          {isBody ? texts.corvessa_headline : texts.headline}
        </Heading>
        <ContentText style={pairingStyles.text}>
          {isBody ? texts.corvessa_instructions : texts.instructions}
        </ContentText>
        <Image
          source={pictureSource(
            isBody
              ? pictures.corvessa_power_imageConnection
              : pictures.glisane_power_imageConnection,
          )}
          contentFit="contain"
          style={pairingStyles.picture}
        />
      </ScrollView>
    </DevicePage>
  )
}
