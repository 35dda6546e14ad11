/*
 * Asks whether a selfie should go, and leaves both answers to its owner. It holds no state,
 * touches no file and does not close itself: a press on either button just calls the handler it
 * was given, and so does the back key for cancelling. The owner has to take the dialog away after
 * an answer.
 */
import { AlertPanel } from '@qv/mobile-ui/alerts/AlertPanel'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { useBackKeyCloses, useCoversApp } from '@qv/mobile-ui/overlay/dialog'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'
import { Color } from '../selfies/Color'

/**
 * The two optional fields may be missing from the page's content, for which there are no default
 * texts; the title and both button labels are required.
 */
type Props = {
  icon?: Picture
  title: string
  message?: string
  deleteText: string
  cancelText: string
  onDelete: () => void
  onCancel: () => void
}

export function DeleteSelfieDialog({
  icon,
  title,
  message,
  deleteText,
  cancelText,
  onDelete,
  onCancel,
}: Props) {
  useCoversApp()
  // The back key takes the same path as the cancel button, so the owner has one way out to handle.
  useBackKeyCloses(onCancel)
  // Without a usable icon the image is left out, and the title takes the whole row.
  const source = pictureSource(icon)
  return (
    <AlertPanel>
      <View style={styles.titleRow}>
        {source && <Image source={source} accessibilityLabel="" style={styles.icon} />}
        <Heading style={styles.title} {...accessibility('s-t-delete-modal-title')}>
          {title}
        </Heading>
      </View>
      <ContentText style={styles.message} {...accessibility('s-t-delete-modal-subtitle')}>
        {message}
      </ContentText>
      <QVButton
        block
        disableAutoCapitalize
        btnText={deleteText}
        btnAccessibilityLabel="s-t-delete-modal-delete-btn"
        btnStyles={[styles.button, styles.delete]}
        btnTextStyles={[styles.label, styles.deleteLabel]}
        onPress={onDelete}
      />
      <QVButton
        block
        disableAutoCapitalize
        variant="outlined"
        btnText={cancelText}
        btnAccessibilityLabel="s-t-delete-modal-cancel-btn"
        btnStyles={[styles.button, styles.cancel]}
        btnTextStyles={styles.label}
        onPress={onCancel}
      />
    </AlertPanel>
  )
}

const dark = { color: Color.PRIMARY_BLACK }

/**
 * Where styles are combined, the later one wins: dark replaces a colour from the text style, and
 * deleteLabel replaces the dark of label on the red button.
 */
const styles = StyleSheet.create({
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  icon: { width: 24, height: 24 },
  title: { ...textStyles.headlineSmall_H6, ...dark, flex: 1 },
  message: { ...textStyles.bodyMedium, ...dark, marginTop: 12 },
  button: { marginTop: 16, borderRadius: 0 },
  label: { ...textStyles.bodyMediumBold, ...dark, textTransform: 'uppercase' },
  delete: { backgroundColor: colors.errorMain },
  deleteLabel: { color: Color.PRIMARY_GHOST },
  cancel: { backgroundColor: Color.PRIMARY_GHOST },
})
