import { sameId } from '@qv/device-records/sameId'
import type { GlisaneTreatment } from '@qv/device-records/treatments/GlisaneTreatment'
import {
  useEditTreatmentStore,
  useMyTreatmentStore,
} from '@qv/device-records/treatments/treatmentStores'
import { useUnsavedChanges } from '@qv/mobile-ui/alerts/useUnsavedChanges'
import { CloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import { withDefaults } from '@qv/services/content/withDefaults'
import { useIsOwnerAway } from '@qv/services/signIn/brokenSession'
import { useIsFocused } from '@react-navigation/native'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { useLayoutEffect, useRef, useState } from 'react'
import { closeStack, whenInFront } from '../../navigation/closeStack'
import { useKeepsStack } from '../../navigation/keptStack'
import { useDeviceContent } from '../../page/useDeviceContent'
import { layOverTreatment } from '../../service/treatments'
import { createTreatmentToEdit } from './editedTreatment'
import type { EditingRoutes } from './editingRoutes'
import { TreatmentEditor } from './TreatmentEditor'
import { editDefaults, FETCH_ALL_TREATMENT_EDIT } from './treatmentEditPage'
import { useSaveTreatment } from './useSaveTreatment'

/**
 * Puts the given treatment, or a new one, where both screens of the stack change it. What another phone
 * changes meanwhile comes in, but for what was changed here. Gives back the given one as it is by now.
 */
function usePreparedTreatment(given: GlisaneTreatment | undefined) {
  const [prepared, setPrepared] = useState<{ for: typeof given; original: typeof given }>()
  useLayoutEffect(() => {
    useEditTreatmentStore.getState().setTreatment(given ?? createTreatmentToEdit())
    setPrepared({ for: given, original: given })
  }, [given])

  const own = useMyTreatmentStore(s =>
    given ? s.myTreatments.find(it => sameId(it.id, given.id)) : undefined,
  )
  const isPrepared = prepared !== undefined && prepared.for === given
  const original = isPrepared ? prepared.original : given
  // The page of an area counts on its place in the list.
  const isFocused = useIsFocused()
  useLayoutEffect(() => {
    const { treatment, setTreatment } = useEditTreatmentStore.getState()
    if (!isPrepared || !isFocused || !treatment || !original || !own || own === original) return
    setTreatment(layOverTreatment(own, original, treatment))
    setPrepared({ for: given, original: own })
  }, [isPrepared, isFocused, given, original, own])
  return { isPrepared, original }
}

/** Makes a treatment of the person's own, or changes one. */
export function TreatmentEditScreen({
  navigation,
  route,
}: NativeStackScreenProps<EditingRoutes, 'TREATMENT_EDIT'>) {
  const { device, treatment: given } = route.params
  const { isPrepared, original } = usePreparedTreatment(given)
  const content = useDeviceContent(FETCH_ALL_TREATMENT_EDIT, 'TreatmentEditScreen')
  const isReady = content.status === 'ready'
  const texts = withDefaults(
    isReady ? { ...content.page, ...content.entries.heads, ...content.entries.common } : {},
    editDefaults,
  )
  // Something else may have been opened while the treatment was saved.
  const close = () => whenInFront(navigation, () => closeStack(navigation))
  const { save, phase } = useSaveTreatment({
    device,
    original,
    texts,
    leave: () => leaveSaved(close),
  })
  // Kept, since a page that fails later must not lose what the person has changed
  const hasOpened = useRef(false)
  hasOpened.current ||= isReady
  useKeepsStack(hasOpened.current ? 'draft' : undefined)
  // The end of the session has cut off the save: nobody has to wait for an answer that they won't hear.
  const isOwnerAway = useIsOwnerAway()
  const isSaving = phase === 'saving'
  const hasChanges = hasOpened.current && phase !== 'saved'
  const leaveSaved = useUnsavedChanges(
    isSaving && !isOwnerAway ? 'saving' : hasChanges ? 'changed' : 'unchanged',
    {
      title: texts.cancel_alert_title,
      message: texts.cancel_alert_message,
      leaveText: texts.cancel_alert_back_button_text,
    },
  )

  return (
    <ContentPage
      label="treatment-edit"
      header={
        <PeltoHeader
          title={isReady ? (given ? texts.edit_title : texts.title) : ''}
          left={!isSaving && <CloseButton pressHandler={() => closeStack(navigation)} />}
        />
      }
      content={content}
      busyLabel="treatment-edit-busy"
      errorLabel="treatment-edit-error"
    >
      {() =>
        isPrepared && (
          <TreatmentEditor original={original} texts={texts} phase={phase} onSave={save} />
        )
      }
    </ContentPage>
  )
}
