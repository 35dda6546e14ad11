/*
 * Turns the state of a save into a modal panel: hidden for "none", a loader while saving, a check
 * mark with a message once saved, and an error with two buttons after a failure. It holds no state
 * and starts nothing itself. The state comes from useConsents, which also takes "saved" back to
 * "none" after 1500 ms, and the buttons only call back to the owner.
 */
import {
  CheckCircleFilledIcon,
  colors,
  Loader,
  MultiplyFilledIcon,
  QVButton,
  textStyles,
} from '@qv/mobile-ui'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { AlertText } from '@qv/mobile-ui/base/LiveText'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { StyleSheet, View } from 'react-native'
import { Modal } from './Modal'
import type { defaults, ManageMyDataPage } from './manageMyDataPage'
import type { Saving } from './useConsents'

type Props = {
  saving: Saving
  /**
   * The intersection with defaults makes the messages and button labels certain to be there;
   * error_extra_message has no default.
   */
  texts: ManageMyDataPage & typeof defaults
  onRetry: () => void
  onCancel: () => void
}

/** Says how the saving of the choices is going. */
export function SavingPanel({ saving, texts, onRetry, onCancel }: Props) {
  const loading = useSharedText('loading', 'Loading')
  // The modal's name for screen readers, one for each state of Saving, so a new state needs an
  // entry here too.
  const titles = {
    none: undefined,
    saving: loading,
    saved: texts.successful_message,
    failed: texts.error_message,
  }
  // The modal stays mounted and is only switched to visible. While a save runs, onBack is
  // undefined, so the phone's back button cannot hide a request that is still under way; in the
  // other states it does the same as the cancel button.
  return (
    <Modal
      title={titles[saving]}
      modalVisible={saving !== 'none'}
      isLoading={saving === 'saving'}
      onBack={saving === 'saving' ? undefined : onCancel}
    >
      {saving === 'saving' && (
        <View {...accessibility('manage-data-save-loading')}>
          <Loader color={colors.accentB700} />
        </View>
      )}
      {saving === 'saved' && (
        <View style={styles.saved}>
          <CheckCircleFilledIcon size={56} color={colors.successMain} />
          <AlertText style={styles.savedText}>{texts.successful_message}</AlertText>
        </View>
      )}
      {saving === 'failed' && (
        <View style={styles.failed}>
          <View style={styles.title}>
            <MultiplyFilledIcon size={24} color={colors.errorMain} />
            <AlertText style={styles.titleText}>{texts.error_message}</AlertText>
          </View>
          <ContentText style={styles.text}>{texts.error_extra_message}</ContentText>
          <QVButton block disableAutoCapitalize btnText={texts.retry_label} onPress={onRetry} />
          <QVButton
            block
            disableAutoCapitalize
            variant="outlined"
            btnText={texts.cancel_button}
            onPress={onCancel}
          />
        </View>
      )}
    </Modal>
  )
}

const styles = StyleSheet.create({
  saved: { alignItems: 'center', gap: 16, paddingVertical: 12 },
  savedText: { ...textStyles.bodyLargeBold, textAlign: 'center', color: colors.primaryBlack },
  failed: { gap: 12 },
  title: { flexDirection: 'row', gap: 12 },
  titleText: { flex: 1, ...textStyles.bodyLargeBold, color: colors.primaryBlack },
  text: { marginBottom: 8, ...textStyles.bodyMedium, color: colors.primaryBlack },
})
