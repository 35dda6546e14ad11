/*
 * Lets the owner of a device edit its name and keeps the text as a draft while they type. The text
 * field and the save button both end in the same save path: the trimmed name is checked, the event
 * is logged, the stored record is replaced and the page is left. Only the trimmed form is compared
 * and stored, while the field shows the text exactly as typed.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { useUnsavedWork } from '@qv/mobile-ui/alerts/useUnsavedWork'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { TextBox } from '@qv/mobile-ui/base/TextBox'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { FormScroll } from '@qv/mobile-ui/form/FormScroll'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { useConnectionsStateStore } from '@qv/qde-engine/stores/connectionsStore'
import { accessibility } from '@qv/services/accessibility'
import { createDrafts } from '@qv/services/signIn/createDrafts'
import { lastWrite } from '@qv/services/storedState'
import { tellIfLost } from '@qv/services/tellIfLost'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { logDeviceEvent } from '../../deviceLog'
import { SelectedDeviceHeader } from '../../widgets/SelectedDeviceHeader'
import type { RenameTexts } from './deviceRenamePage'

/**
 * Kept outside the component, so that the drafts outlast a single mounting of the form.
 */
const names = createDrafts<string>()

type Props = { device: Device; texts: RenameTexts; leave: () => void }

export function RenameForm({ device, texts, leave }: Props) {
  const { serialNumber } = device
  // A draft wins over the saved name, even an empty one, since ?? passes over only null and
  // undefined. The value counts at the first render only: a later change of the device does not
  // overwrite what is being typed.
  const [typed, setTyped] = useState(names.of(serialNumber) ?? device.name)
  names.useDraft(serialNumber, typed)
  // Trimmed apart from the field's own state, or a space typed between two words would vanish at
  // once. " Lamp " is saved as "Lamp", and "   " becomes "", which is refused.
  const name = typed.trim()
  const { show } = usePanels()
  // Both sides are trimmed, so spaces added at either end do not count as unsaved work.
  const leaveSaved = useUnsavedWork(name === device.name.trim() ? 'unchanged' : 'changed')

  // Answers at once and does not wait for the alert to be closed; the caller only has to stop on
  // false.
  function validateDeviceName() {
    if (name !== '') return true
    show(answer => (
      <CustomAlert
        style="error"
        title={texts.validation_error_alert_title}
        message={texts.validation_error_alert_message}
        onClosePress={answer()}
        buttons={[{ text: texts.ok_string, onButtonPress: answer() }]}
      />
    ))
    return false
  }

  function saveDeviceName() {
    if (!validateDeviceName()) return
    // May find no connection, in which case the event is logged without a live device and the
    // rename goes on.
    const connection = useConnectionsStateStore.getState().getDeviceConnection(device.serialNumber)
    logDeviceEvent(
      'Device_Management_Update_Device_Name',
      'DeviceRenameScreen',
      {},
      connection?.device,
    )
    useDeviceStore.getState().updateDevice({ ...device, name })
    // Has to follow the update, so that the last write asked for can be the one with the new name.
    // The page does not wait for its outcome.
    void tellIfLost(lastWrite('device-storage'))
    // Goes through the guard, because in this render the name still counts as changed.
    leaveSaved(leave)
  }

  const { naming_guideline_1, naming_guideline_2, naming_guideline_3 } = texts
  // Drops guidelines that are missing or empty, which would otherwise leave a bullet without text.
  const guidelines = [naming_guideline_1, naming_guideline_2, naming_guideline_3].filter(Boolean)
  return (
    <FormScroll style={styles.page} contentContainerStyle={styles.content}>
      <SelectedDeviceHeader device={device} />
      <View style={styles.part}>
        <Heading style={styles.title}>{texts.change_name_title}</Heading>
        <TextBox
          autoFocus
          aria-label={texts.change_name_title}
          returnKeyType="done"
          submitBehavior="submit"
          value={typed}
          onChangeText={setTyped}
          onSubmitEditing={saveDeviceName}
          {...accessibility('device-rename-input')}
        />
      </View>
      <View style={styles.part}>
        <Heading style={styles.title}>{texts.naming_guidelines_title}</Heading>
        {guidelines.map(guideline => (
          <View key={guideline} style={styles.guideline}>
            <Text style={styles.text}>•</Text>
            <Text style={[styles.text, styles.wrapped]}>{guideline}</Text>
          </View>
        ))}
      </View>
      <View style={styles.save}>
        <QVButton
          block
          btnText={texts.save_string}
          onPress={saveDeviceName}
          btnAccessibilityLabel="device-rename-save-btn"
        />
      </View>
    </FormScroll>
  )
}

/**
 * The content grows to at least the height of the page and the save part takes what is left over,
 * which puts the button at the bottom on a tall screen and after the text on a short one.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.primaryGray },
  content: { flexGrow: 1, gap: 28, padding: 20 },
  part: { gap: 8 },
  title: { ...textStyles.bodyLargeBold, color: colors.primaryBlack },
  guideline: { flexDirection: 'row', gap: 8, paddingLeft: 12 },
  text: { ...textStyles.bodyMedium, color: colors.primaryBlack },
  wrapped: { flex: 1 },
  save: { flex: 1, justifyContent: 'flex-end' },
})
