/*
 * Shows the delete and done buttons below a selfie and carries out the deletion. Delete first
 * opens a dialog; once confirmed, the file is removed, then the dialog closes, and last the selfie
 * is forgotten, which makes the screen around it go back. A failure ends in an alert and leaves
 * the selfie where it was. Done is handed straight to the owner.
 */
import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { useOneRun } from '@qv/mobile-ui/useOneRun'
import { showNativeAlert } from '@qv/platform/nativeAlert'
import { pictureSource } from '@qv/services/content/picture'
import { describeError } from '@qv/services/logging/describeError'
import { Logger } from '@qv/services/logging/Logger'
import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'
import { Color } from '../selfies/Color'
import { forgetSelfie } from '../selfies/forgetSelfie'
import { logFailure } from '../selfies/logFailure'
import type { Selfie } from '../selfies/Selfie'
import { deleteSelfieFromStorage } from '../selfies/selfieFiles'
import { DeleteSelfieDialog } from './DeleteSelfieDialog'
import { type CommonTexts, component, type PhotoDetailPage } from './photoDetailPage'

type Props = { selfie: Selfie; page: PhotoDetailPage; common: CommonTexts; onDone: () => void }

export function DetailButtons({ selfie, page, common, onDone }: Props) {
  const { showOne } = usePanels()
  const { run } = useOneRun()

  /** The screen closes by itself once its selfie has gone. */
  async function deleteSelfie(closeDialog: () => void) {
    // The file goes first. If that throws, the lines after it are skipped, so a selfie whose file
    // could not be removed stays in the list.
    try {
      // The field named base64 is used as the file's name. The page's text goes along as the
      // message for the person if the removal fails.
      await deleteSelfieFromStorage(selfie.base64, page.selfie_delete_error)
      Logger.event('Selfie_Timeline_Delete_Photo', component, {}, 'click')
      // The dialog has to close before the selfie is forgotten, since forgetting it sends the
      // screen below back.
      closeDialog()
      forgetSelfie(selfie)
    } catch (error) {
      logFailure('Selfie Timeline Delete Photo Error:', component, error)
      const { message } = describeError(error)
      // The dialog stays open behind the alert until the person presses OK.
      showNativeAlert('', message, { text: common.ok_string, onPress: closeDialog })
    }
  }

  // Each call of answer() gives a function that closes the dialog. Cancelling uses it as it is,
  // while deleting passes it on, to be called when the work is done or its failure was read.
  const askToDelete = () =>
    showOne(answer => (
      <DeleteSelfieDialog
        icon={page.delete_selfie_modal_alert_iconConnection}
        title={page.delete_selfie_modal_title}
        message={page.delete_selfie_modal_subtitle}
        deleteText={page.delete_selfie_modal_confirm}
        cancelText={common.cancel_string}
        onDelete={() => run(() => deleteSelfie(answer()))}
        onCancel={answer()}
      />
    ))

  const deleteIcon = pictureSource(page.selfie_delete_button_iconConnection)
  return (
    <View style={styles.row}>
      <QVButton
        disableAutoCapitalize
        variant="outlined"
        icon={deleteIcon && <Image source={deleteIcon} accessibilityLabel="" style={styles.icon} />}
        btnText={page.selfie_detail_delete_button}
        btnAccessibilityLabel="s-t-photo-detail-delete-btn"
        btnStyles={styles.button}
        btnTextStyles={styles.label}
        onPress={askToDelete}
      />
      <QVButton
        disableAutoCapitalize
        btnText={common.done_string}
        btnAccessibilityLabel="s-t-photo-detail-done-btn"
        btnStyles={[styles.button, styles.done]}
        btnTextStyles={[styles.label, styles.doneLabel]}
        onPress={onDone}
      />
    </View>
  )
}

/**
 * Two buttons of 40% leave 20% of the row, which space-evenly splits into three gaps of about
 * 6.7%.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-evenly' },
  button: {
    width: '40%',
    minHeight: 44,
    paddingVertical: 8,
    paddingHorizontal: 4,
    borderRadius: 0,
  },
  icon: { width: 20, height: 20 },
  label: { ...textStyles.bodyMediumBold, color: colors.primaryBlack, textTransform: 'uppercase' },
  done: { backgroundColor: colors.primaryN100 },
  doneLabel: { color: Color.PRIMARY_GHOST },
})
