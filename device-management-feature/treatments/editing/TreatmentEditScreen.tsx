import type { GlisaneTreatment } from '@qv/device-records/treatments/GlisaneTreatment'
import { useEditTreatmentStore } from '@qv/device-records/treatments/treatmentStores'
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { CloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import { withDefaults } from '@qv/services/content/withDefaults'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { useLayoutEffect, useRef, useState } from 'react'
import { closeStack, whenInFront } from '../../navigation/closeStack'
import { useBackKey } from '../../navigation/useBackKey'
import { useDeviceContent } from '../../page/useDeviceContent'
import { createTreatmentToEdit } from './editedTreatment'
import type { EditingRoutes } from './editingRoutes'
import { TreatmentEditor } from './TreatmentEditor'
import { editDefaults, FETCH_ALL_TREATMENT_EDIT } from './treatmentEditPage'
import { useSaveTreatment } from './useSaveTreatment'

/** Puts the given treatment, or a new one, where both screens of the stack change it. */
function usePreparedTreatment(given: GlisaneTreatment | undefined) {
  const [prepared, setPrepared] = useState<{ for: typeof given }>()
  useLayoutEffect(() => {
    useEditTreatmentStore.getState().setTreatment(given ?? createTreatmentToEdit())
    setPrepared({ for: given })
  }, [given])
  return prepared !== undefined && prepared.for === given
}

/** Makes a treatment of the person's own, or changes one. */
export function TreatmentEditScreen({
  navigation,
  route,
}: NativeStackScreenProps<EditingRoutes, 'TREATMENT_EDIT'>) {
  const { device, treatment: given } = route.params
  const isPrepared = usePreparedTreatment(given)
  const content = useDeviceContent(FETCH_ALL_TREATMENT_EDIT, 'TreatmentEditScreen')
  const isReady = content.status === 'ready'
  const texts = withDefaults(
    isReady ? { ...content.page, ...content.entries.heads, ...content.entries.common } : {},
    editDefaults,
  )
  const { show } = usePanels()

  // Something else may have been opened while the treatment was saved.
  const leave = () => whenInFront(navigation, () => closeStack(navigation))
  const { save, isSaving } = useSaveTreatment({ device, given, texts, leave })
  const closeQuestion = useRef(() => {})
  function askToLeave() {
    closeQuestion.current()
    closeQuestion.current = show(answer => (
      <CustomAlert
        style="warning"
        title={texts.cancel_alert_title}
        message={texts.cancel_alert_message}
        onClosePress={answer()}
        buttons={[
          {
            text: texts.cancel_alert_back_button_text,
            variant: 'outlined',
            onButtonPress: answer(leave),
          },
        ]}
      />
    ))
  }
  // Once the person could change something, a page that fails does not lose it.
  const hasOpened = useRef(false)
  hasOpened.current ||= isReady
  function back() {
    // Whoever left now would not hear what has become of the treatment.
    if (isSaving) return
    if (hasOpened.current) askToLeave()
    else leave()
  }
  useBackKey(back)

  return (
    <ContentPage
      label="treatment-edit"
      header={
        <PeltoHeader
          title={isReady ? (given ? texts.edit_title : texts.title) : ''}
          left={!isSaving && <CloseButton pressHandler={back} />}
        />
      }
      content={content}
      busyLabel="treatment-edit-busy"
      errorLabel="treatment-edit-error"
    >
      {() =>
        isPrepared && (
          <TreatmentEditor
            isNew={!given}
            texts={texts}
            isSaving={isSaving}
            onSave={() => {
              // It can still be reached beside the question whether to leave.
              closeQuestion.current()
              save()
            }}
          />
        )
      }
    </ContentPage>
  )
}
