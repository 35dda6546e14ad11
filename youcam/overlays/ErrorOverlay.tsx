/*
 * Shows why a photo or the camera failed, with a button to try again; what trying again means is
 * up to `onRetake`.
 */
import { Arrival } from '@qv/common-consultation/Arrival'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { StyleSheet } from 'react-native'
import { PhotoViability } from './PhotoViability'

export const ErrorOverlay = ({ message, onRetake }: { message: string; onRetake: () => void }) => (
  <Arrival style={styles.layer}>
    <PhotoViability feedbackText={message} />
    <QVButton
      btnText="Retake"
      btnStyles={styles.button}
      btnTextStyles={styles.buttonText}
      onPress={onRetake}
    />
  </Arrival>
)

/**
 * The layer has no background, so the message lies on whatever is beneath it and relies on the
 * shadow that `PhotoViability` gives it.
 */
const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 24 },
  button: { width: '50%', backgroundColor: colors.accentA400 },
  buttonText: { fontSize: 15 },
})
