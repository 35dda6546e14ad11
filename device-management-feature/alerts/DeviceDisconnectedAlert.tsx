/*
 * Shows one alert whose content follows the state of the device and of Bluetooth. On each render
 * DeviceDisconnectedAlert asks its two hooks and picks one of four panels, in the order obstacle,
 * update, ready, disconnected. The chosen one hands its words and a single button to Panel, which
 * does the layout. A new try starts in two ways: from a panel's button, or from useDeviceReturn
 * without a press.
 */
import { useAlertTexts } from '@qv/device-records/alerts/useAlertTexts'
import type { Device } from '@qv/device-records/devices/Device'
import { partQuery } from '@qv/device-records/partContent'
import { AlertPanel } from '@qv/mobile-ui/alerts/AlertPanel'
import { type PanelButton, PanelButtons } from '@qv/mobile-ui/alerts/PanelButtons'
import { TextLink } from '@qv/mobile-ui/alerts/TextLink'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { CloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { from, picture, text } from '@qv/services/content/fields'
import { pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import type { ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import {
  type BluetoothObstacle,
  openSettingsFor,
  useBluetoothObstacle,
} from '../bluetooth/bluetoothObstacle'
import { useBluetoothTexts } from './useBluetoothTexts'
import { useDeviceReturn } from './useDeviceReturn'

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
/**
 * Both kinds of device fall back to the same words. The pictures have no default, which is why
 * DisconnectedPanel draws one only if pictureSource gives one.
 */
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

/**
 * An operation needs the device, which is out of reach, switched off or being updated. Once it is there,
 * the alert goes and the operation is tried again by itself, or offered to whoever waits no more.
 */
export function DeviceDisconnectedAlert(props: Props) {
  const { device, onRetryPress } = props
  const obstacle = useBluetoothObstacle()
  // Called above the early returns, so that its memory of the last connection and obstacle lasts
  // while the panels change. Inside a panel it would start afresh at each change and miss the
  // moment when the device comes.
  const { isUpdating, isOffered } = useDeviceReturn(device, obstacle, () => onRetryPress?.())
  // Goes first because the other panels would blame the device. When the obstacle goes,
  // useDeviceReturn either tries again or makes its offer.
  if (obstacle) return <ObstaclePanel {...props} obstacle={obstacle} />
  if (isUpdating) return <UpdatingPanel {...props} />
  // The offer holds only while the device is connected. If it goes out of reach again before the
  // press, the alert falls back to DisconnectedPanel.
  return isOffered ? <ReadyPanel {...props} /> : <DisconnectedPanel {...props} />
}

/** The device is getting new firmware, perhaps on a page below. */
function UpdatingPanel(props: Props) {
  // Only the button's label comes from this alert's content, the rest from shared texts. The
  // button does not wait for the update: a press calls onRetryPress at once.
  const { try_again_string } = useAlertTexts(
    DEVICE_DISCONNECTED_ALERT,
    'DeviceDisconnectedAlert',
    defaults,
  )
  return (
    <Panel
      {...props}
      headline={useSharedText('deviceUpdating', 'Your device is being updated')}
      instructions={useSharedText(
        'deviceUpdatingMessage',
        'You can start once it has its new software. This takes a few minutes.',
      )}
      button={{ text: try_again_string, onButtonPress: () => props.onRetryPress?.() }}
    >
      <ContentText style={styles.name}>{props.device.name}</ContentText>
    </Panel>
  )
}

/** The device is there, and the person may have turned to something else. */
const ReadyPanel = (props: Props) => (
  <Panel
    {...props}
    headline={useSharedText('deviceReady', 'Your device is ready')}
    instructions={useSharedText('deviceReadyMessage', 'Do you want to go on?')}
    button={{
      text: useSharedText('continue', 'Continue'),
      // Nothing goes on from here without this press, as useDeviceReturn has already chosen to
      // offer instead of calling onRetryPress.
      onButtonPress: () => props.onRetryPress?.(),
    }}
  >
    <ContentText style={styles.name}>{props.device.name}</ContentText>
  </Panel>
)

/** Nothing is wrong with the device: the app has no Bluetooth. */
function ObstaclePanel({ obstacle, ...props }: Props & { obstacle: BluetoothObstacle }) {
  const texts = useBluetoothTexts(obstacle)
  return (
    <Panel
      {...props}
      headline={texts.title}
      instructions={texts.message}
      button={{
        text: texts.settings_button_text,
        // Opening the settings does not answer the alert. It stays, and goes on when the obstacle
        // changes from set to undefined.
        onButtonPress: () => void openSettingsFor(obstacle),
      }}
    />
  )
}

function DisconnectedPanel(props: Props) {
  const { device, onRetryPress } = props
  const texts = useAlertTexts(DEVICE_DISCONNECTED_ALERT, 'DeviceDisconnectedAlert', defaults)
  // The hook renders again when the window changes, so the picture's height follows: 699 gives
  // 120, 700 gives 200.
  const { height } = useWindowDimensions()
  // Any type other than Corvessa gets the general words and the Glisane picture.
  const isBodyDevice = device.deviceType === DeviceType.Corvessa
  const picture = pictureSource(
    isBodyDevice ? texts.corvessa_power_imageConnection : texts.glisane_power_imageConnection,
  )
  return (
    <Panel
      {...props}
      headline={isBodyDevice ? texts.corvessa_headline : texts.headline}
      instructions={isBodyDevice ? texts.corvessa_instructions : texts.instructions}
      button={{ text: texts.try_again_string, onButtonPress: () => onRetryPress?.() }}
    >
      <ContentText style={styles.name}>{device.name}</ContentText>
      {picture && (
        <Image
          source={picture}
          contentFit="contain"
          // On a short phone the button would lie out of sight.
          style={[styles.picture, { height: height < 700 ? 120 : 200 }]}
        />
      )}
    </Panel>
  )
}

/**
 * The panels spread their own props first and set these after, so theirs win. Panel leaves
 * onRetryPress alone: a try again has to come in through the button.
 */
type PanelProps = Props & {
  headline?: string
  instructions?: string
  button: PanelButton
  children?: ReactNode
}

/**
 * Children stand between headline and instructions, so the device's name and picture come before
 * what to do with it.
 */
const Panel = ({
  headline,
  instructions,
  button,
  children,
  onClosePress,
  linkButtonText,
  onLinkPress,
}: PanelProps) => (
  <AlertPanel>
    {onClosePress && (
      <View style={styles.close}>
        <CloseButton pressHandler={() => onClosePress()} />
      </View>
    )}
    <Heading style={styles.headline}>{headline}</Heading>
    {children}
    <ContentText style={styles.instructions}>{instructions}</ContentText>
    <PanelButtons buttons={[button]} />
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

/**
 * Without `as const` textAlign would widen to string, which the text styles below do not accept.
 */
const centred = { color: colors.primaryBlack, textAlign: 'center' } as const

const styles = StyleSheet.create({
  // The cross itself stands near the panel's edge, its touch area around it.
  close: { alignSelf: 'flex-end', marginTop: -12, marginRight: -12 },
  headline: { ...textStyles.bodyXLargeBold, ...centred },
  name: { ...textStyles.titleSmall, ...centred, marginTop: 8 },
  picture: { width: '100%', marginTop: 16 },
  instructions: { ...textStyles.bodyMedium, ...centred, marginTop: 16 },
})
