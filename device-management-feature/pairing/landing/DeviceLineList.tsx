/*
 * Shows an alert with two lines to press, Glisane and Corvessa, each with its picture and label. A
 * press reports the device type to the caller, and closing is reported separately. The component
 * keeps no state and does not close itself.
 */
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import type { LandingTexts } from './pairingLandingPage'

type Props = {
  texts: LandingTexts
  onClose: () => void
  /**
   * The alert stays open after a choice, so this may be called more than once. Taking the alert
   * away is up to the caller.
   */
  onChoose: (type: DeviceType) => void
}

/** The choice between the device lines, where a market has more than one. */
export const DeviceLineList = ({ texts, onClose, onChoose }: Props) => (
  <CustomAlert
    title={texts.device_selector_title}
    onClosePress={onClose}
    buttons={[]}
    messageComponent={
      <>
        <Line
          picture={texts.glisane_imageConnection}
          label={texts.glisane_label}
          onPress={() => onChoose(DeviceType.Glisane)}
        />
        <View style={styles.separator} />
        <Line
          picture={texts.corvessa_imageConnection}
          label={texts.corvessa_label}
          onPress={() => onChoose(DeviceType.Corvessa)}
        />
      </>
    }
  />
)

/**
 * The picture may be missing from the content, but the label may not: its text is what a screen
 * reader reads for the button.
 */
type LineProps = { picture?: Picture; label: string; onPress: () => void }

/**
 * While not pressed, the second entry of the style list is `false`, which React Native skips.
 */
const Line = ({ picture, label, onPress }: LineProps) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.line, pressed && styles.pressed]}
  >
    <Image source={pictureSource(picture)} contentFit="contain" style={styles.picture} />
    <Text style={styles.label}>{label}</Text>
  </Pressable>
)

/**
 * `flex: 1` gives the label the width beside the 80 wide picture, so a long name wraps instead of
 * running out of the row.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingVertical: 12 },
  pressed: { opacity: 0.6 },
  picture: { width: 80, height: 80 },
  label: { ...textStyles.bodyLargeBold, flex: 1, color: colors.primaryBlack },
  separator: { height: 1, backgroundColor: colors.neutral40 },
})
