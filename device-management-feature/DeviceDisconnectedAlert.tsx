/*
 * Names the device that cannot be reached and offers to try again. It does not watch the
 * connection or close itself: both buttons only call back, and the caller decides what follows.
 */
import { Heading } from '@qv/mobile-ui/base/Heading'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { CloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, Text, View } from 'react-native'
import type { Device } from './devices/Device'

/**
 * Without `onClosePress` there is no close button, and trying again is the only thing the panel
 * offers.
 */
type Props = { device: Device; onRetryPress: () => void; onClosePress?: () => void }

/**
 * Fixed words of the app, not fetched from content.
 */
const texts = {
  // A device named "Bathroom" gives "Bathroom is not connected".
  title: (name: string) => `${name} is not connected`,
  hint: 'Switch your device on and keep it close to your phone.',
  retry: 'Try again',
}

/** Says that an operation needs the device, for the overlay stack. */
export const DeviceDisconnectedAlert = ({ device, onRetryPress, onClosePress }: Props) => (
  <View accessibilityRole="alert" style={styles.panel}>
    <Heading style={[styles.title, onClosePress && styles.besideClose]}>
      {texts.title(device.name)}
    </Heading>
    <Text style={textStyles.bodyMedium}>{texts.hint}</Text>
    <QVButton block btnText={texts.retry} onPress={onRetryPress} btnStyles={styles.retry} />
    {onClosePress && (
      <View style={styles.close}>
        <CloseButton pressHandler={onClosePress} />
      </View>
    )}
  </View>
)

/**
 * The close button lies over the panel's corner and takes no room in the layout. The title's right
 * margin of 36 keeps a long device name from running under it, and is added only when that button
 * is there.
 */
const styles = StyleSheet.create({
  panel: { padding: 20, backgroundColor: colors.white },
  title: { ...textStyles.headlineSmall_H6, marginBottom: 12 },
  besideClose: { marginRight: 36 },
  retry: { marginTop: 20 },
  close: { position: 'absolute', top: 6, right: 6 },
})
