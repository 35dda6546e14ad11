/*
 * Tells the person that the device needs newer firmware and leads to the page that writes it. A
 * press on the button passes the Bluetooth gate, then waits for the device to be connected, and
 * only then pushes `DEVICE_UPDATE`. When the wait fails, an alert offers another try, which starts
 * at the gate again. Texts and pictures come from the content query, with defaults laid under
 * them.
 */
import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { accessibility } from '@qv/services/accessibility'
import { pictureSource } from '@qv/services/content/picture'
import { withDefaults } from '@qv/services/content/withDefaults'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { Image } from 'expo-image'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { DeviceDisconnectedAlert } from '../alerts/DeviceDisconnectedAlert'
import { useBluetoothGate } from '../bluetooth/useBluetoothGate'
import { logDeviceEvent } from '../deviceLog'
import { getLiveDevice, useIsConnected, useLiveDevice } from '../devices/state/useLiveDevice'
import { useDeviceColors } from '../look/useDeviceColors'
import { closeStack } from '../navigation/closeStack'
import { awaitConnectedSerialNumber } from '../operations/connectedDevice'
import { DevicePage } from '../page/DevicePage'
import { useDeviceContent } from '../page/useDeviceContent'
import {
  FETCH_ALL_DEVICE_UPDATE_REQUIRED,
  updateRequiredDefaults,
} from './deviceUpdateRequiredPage'
import type { FirmwareRoutes } from './firmwareRoutes'

type Props = NativeStackScreenProps<FirmwareRoutes, 'DEVICE_UPDATE_REQUIRED'>

const source = 'DeviceUpdateRequiredScreen'

/** The app does not work with the device's firmware, and leads to newer one. */
export function DeviceUpdateRequiredScreen({ navigation, route }: Props) {
  const { device } = route.params
  const content = useDeviceContent(FETCH_ALL_DEVICE_UPDATE_REQUIRED, source)
  const texts = withDefaults(content.page ?? {}, updateRequiredDefaults)
  // Compared with a single type, so a device of any other type, or of none that is known, gets the
  // Glisane picture and instructions.
  const isBodyDevice = useLiveDevice(device, 'type') === DeviceType.Corvessa
  const isConnected = useIsConnected(device)
  const { primaryB, distractor } = useDeviceColors(device)
  const withBluetooth = useBluetoothGate()
  const { run, showOne } = usePanels()
  // Sets the height of the device picture: a window 667 high gives 130, one of 700 or more gives
  // 230. The hook renders anew when the window changes, so the picture follows.
  const { height } = useWindowDimensions()

  // Looks the device up at the moment of the event, not of the render, since its state may change
  // while the page is open.
  const logEvent = (name: string) => logDeviceEvent(name, source, {}, getLiveDevice(device))

  const checkConnection = () =>
    run({
      isQuiet: isConnected,
      color: distractor,
      work: () => awaitConnectedSerialNumber(device.serialNumber),
      done() {
        // The wait may outlast the person's stay here. Without this check, a page that was closed
        // or covered meanwhile would still push the update.
        if (!navigation.isFocused()) return
        // Logged once the device has been found, so a press that ends in the alert does not count.
        logEvent('DM_Update_Required_Update')
        navigation.push('DEVICE_UPDATE', { device })
      },
      failed: () =>
        showOne(answer => (
          <DeviceDisconnectedAlert
            device={device}
            onRetryPress={answer(update)}
            onClosePress={answer()}
          />
        )),
    })
  // The alert's retry comes back here and not to `checkConnection`, as Bluetooth may have gone off
  // during the wait. The two refer to each other, which works because neither is called before
  // both are assigned.
  const update = () => withBluetooth(checkConnection)

  function close() {
    logEvent('DM_Update_Required_Cancel')
    closeStack(navigation)
  }

  return (
    <DevicePage
      label="device-update-required"
      onClose={close}
      content={content}
      color={colors.white}
      foot={
        <View {...accessibility('device-update-required-btn')}>
          <QVButton block btnText={texts.update_button_text} onPress={update} />
        </View>
      }
    >
      <ScrollView contentContainerStyle={styles.content}>
        <Image
          source={pictureSource(texts.cloud_imageConnection)}
          contentFit="contain"
          tintColor={primaryB}
          style={styles.cloud}
        />
        <Image
          source={pictureSource(
            isBodyDevice ? texts.corvessa_imageConnection : texts.glisane_imageConnection,
          )}
          contentFit="contain"
          // On a short phone the instructions would lie out of sight.
          style={{ width: 230, height: height < 700 ? 130 : 230 }}
        />
        <Heading style={styles.headline}>{texts.headline}</Heading>
        <ContentText style={styles.instructions}>
          {isBodyDevice ? texts.corvessa_instructions : texts.glisane_instructions}
        </ContentText>
      </ScrollView>
    </DevicePage>
  )
}

/**
 * Spread after the text styles, so that its colour and alignment win. `as const` keeps 'center' a
 * literal, which the type of `textAlign` asks for.
 */
const centred = { color: colors.primaryBlack, textAlign: 'center' } as const

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    paddingVertical: 24,
    paddingHorizontal: 20,
  },
  cloud: { width: 50, height: 50 },
  headline: { ...textStyles.headlineMedium_H5, ...centred },
  instructions: { ...textStyles.bodyMediumBold, ...centred },
})
