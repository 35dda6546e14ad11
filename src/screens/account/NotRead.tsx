/*
 * Draws a panel with an alert text and a button that runs the caller's refresh; it holds no state,
 * so the caller decides when it goes.
 */
import { colors, QVButton, textStyles } from '@qv/mobile-ui'
import { AlertText } from '@qv/mobile-ui/base/LiveText'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { StyleSheet, View } from 'react-native'

/**
 * The caller words the message, while the button's text is looked up here.
 */
type Props = { message: string; refresh: () => void }

/** Says above a page that some of it is missing, and asks for it again. */
export const NotRead = ({ message, refresh }: Props) => (
  <View style={styles.panel}>
    <AlertText style={styles.message}>{message}</AlertText>
    <QVButton
      btnText={useSharedText('tryAgain', 'Try again')}
      variant="outlined"
      onPress={refresh}
    />
  </View>
)

const styles = StyleSheet.create({
  panel: { gap: 12, padding: 16, borderRadius: 4, backgroundColor: colors.errorBackground },
  message: { ...textStyles.bodyMedium, color: colors.primaryBlack },
})
