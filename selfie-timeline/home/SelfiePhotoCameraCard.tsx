/*
 * Draws the list's first cell: a button with an icon above a short text. It knows nothing of
 * navigation or of the choice of selfies; a press goes straight to the handler that the list was
 * given.
 */
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { Image } from 'expo-image'
import { StyleSheet, Text, TouchableOpacity } from 'react-native'
import { Color } from '../selfies/Color'
import { SelfiePhotoData } from '../selfies/selfiePhotoData'

/**
 * The icon and its text come from the editors' content, so both can be absent; the press works
 * without them.
 */
type Props = { onPress: () => void; cameraIconUri?: string; cameraIconSubText?: string }

export const SelfiePhotoCameraCard = ({ onPress, cameraIconUri, cameraIconSubText }: Props) => (
  <TouchableOpacity
    accessibilityRole="button"
    onPress={onPress}
    style={styles.card}
    {...accessibility('s-t-list-camera-card-btn')}
  >
    <Image source={cameraIconUri} contentFit="contain" style={styles.icon} />
    <Text style={styles.text}>{cameraIconSubText}</Text>
  </TouchableOpacity>
)

/**
 * The margin is the one the selfie cards use, which keeps both kinds of card equally large in a
 * row.
 */
const styles = StyleSheet.create({
  card: {
    flex: 1,
    margin: SelfiePhotoData.selfieListItemMargin,
    padding: 4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Color.NEUTRAL_30,
  },
  icon: { width: 80, height: 80 },
  text: { ...textStyles.bodyMedium, textAlign: 'center', color: Color.PRIMARY_BLACK },
})
