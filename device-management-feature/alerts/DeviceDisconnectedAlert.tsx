import { useAlertTexts } from '@qv/device-records/alerts/useAlertTexts'
import type { Device } from '@qv/device-records/devices/Device'
import { partQuery } from '@qv/device-records/partContent'
import { AlertPanel } from '@qv/mobile-ui/alerts/AlertPanel'
import { PanelButtons } from '@qv/mobile-ui/alerts/PanelButtons'
import { TextLink } from '@qv/mobile-ui/alerts/TextLink'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { CloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { from, picture, text } from '@qv/services/content/fields'
import { pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { StyleSheet, useWindowDimensions, View } from 'react-native'

export const DEVICE_DISCONNECTED_ALERT = partQuery('fetchAllDeviceDisconnectedAlertComponent', {
  alert: from('all_device_disconnected_alert_component', {
    headline: text,
    corvessa_headline: text,
    instructions: text,
    corvessa_instructions: text,
    glisane_power_imageConnection: picture,
    corvessa_power_imageConnection: picture,
  }),
  common: from('all_common_strings', { try_again_string: text }),
})

const headline = 'Your device is not connected'
const instructions = 'Switch it on and keep it close to your phone.'
const defaults = {
  headline,
  corvessa_headline: headline,
  instructions,
  corvessa_instructions: instructions,
  try_again_string: 'Try again',
}

type Props = {
  device: Device
  onRetryPress?: () => void
  /** Without it there is no close button. */
  onClosePress?: () => void
  /** Below the button, where both are given */
  linkButtonText?: string
  onLinkPress?: () => void
}

/** An operation needs the device, which is out of reach or switched off. */
export function DeviceDisconnectedAlert({
  device,
  onRetryPress,
  onClosePress,
  linkButtonText,
  onLinkPress,
}: Props) {
  const texts = useAlertTexts(DEVICE_DISCONNECTED_ALERT, 'DeviceDisconnectedAlert', defaults)
  const { height } = useWindowDimensions()
  const isBodyDevice = device.deviceType === DeviceType.Corvessa
  const picture = pictureSource(
    isBodyDevice ? texts.corvessa_power_imageConnection : texts.glisane_power_imageConnection,
  )
  return (
    <AlertPanel>
      {onClosePress && (
        <View style={styles.close}>
          <CloseButton pressHandler={() => onClosePress()} />
        </View>
      )}
      <Heading style={styles.headline}>
        {isBodyDevice ? texts.corvessa_headline : texts.headline}
      </Heading>
      <ContentText style={styles.name}>{device.name}</ContentText>
      {picture && (
        <Image
          source={picture}
          contentFit="contain"
          // On a short phone the button would lie out of sight.
          style={[styles.picture, { height: height < 700 ? 120 : 200 }]}
        />
      )}
      <ContentText style={styles.instructions}>
        {isBodyDevice ? texts.corvessa_instructions : texts.instructions}
      </ContentText>
      <PanelButtons
        buttons={[{ text: texts.try_again_string, onButtonPress: () => onRetryPress?.() }]}
      />
      {linkButtonText && onLinkPress && (
        <TextLink
          text={linkButtonText}
          onPress={onLinkPress}
          textStyle={textStyles.bodyMedium}
          label="device-disconnected-alert-link"
        />
      )}
    </AlertPanel>
  )
}

const centred = { color: colors.primaryBlack, textAlign: 'center' } as const

const styles = StyleSheet.create({
  // The cross itself stands near the panel's edge, its touch area around it.
  close: { alignSelf: 'flex-end', marginTop: -12, marginRight: -12 },
  headline: { ...textStyles.bodyXLargeBold, ...centred },
  name: { ...textStyles.titleSmall, ...centred, marginTop: 8 },
  picture: { width: '100%', marginTop: 16 },
  instructions: { ...textStyles.bodyMedium, ...centred, marginTop: 16 },
})
