/*
 * Lets a person reorder and remove the presets of a device and then writes them to it. The list
 * starts from the route's params and changes only in local state until the save button starts the
 * device work, which closes the stack when it succeeds. The saving state steers the way out, the
 * unsaved warning and the busy list. Refs hold what must outlast a render: whether the page has
 * opened, whether the full warning was shown, and the newest list for a repeated save.
 */
import type { GlisaneTreatment } from '@qv/device-records/treatments/GlisaneTreatment'
import { useOrvantaTreatmentStore } from '@qv/device-records/treatments/treatmentStores'
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { useUnsavedChanges } from '@qv/mobile-ui/alerts/useUnsavedChanges'
import { fillIn, messageOf } from '@qv/mobile-ui/base/fillIn'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { BackArrow, CloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import { PageFoot } from '@qv/mobile-ui/page/PageFoot'
import { withDefaults } from '@qv/services/content/withDefaults'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useDeviceWork } from '../../alerts/useDeviceWork'
import { useStoredDevice } from '../../devices/useStoredDevice'
import { closeStack } from '../../navigation/closeStack'
import { useKeepsStack } from '../../navigation/keptStack'
import { useIgnoredBackKey } from '../../navigation/useIgnoredBackKey'
import { useDeviceContent } from '../../page/useDeviceContent'
import { maxPresets } from './devicePresets'
import { devicePresetsDefaults, FETCH_ALL_DEVICE_PRESETS_MANAGEMENT } from './devicePresetsPage'
import { PresetList } from './PresetList'
import type { PresetRoutes } from './presetRoutes'
import { savePresets } from './savePresets'
import { usePresets } from './usePresets'

const source = 'DevicePresetsManagementScreen'

/**
 * Without goOn the question is a mere notice whose button has nothing further to run.
 */
type Question = { title?: string; message?: string; button: string; goOn?: () => void }

/** Which treatments a facial device keeps beside the default ones, and in which order. */
export function DevicePresetsManagementScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<PresetRoutes, 'DEVICE_PRESETS_MANAGEMENT'>) {
  const device = useStoredDevice(params.device)
  // Stands in when the params bring no default treatment, as when the person arrives from the
  // colour choice.
  const ofMaker = useOrvantaTreatmentStore(s => s.orvantaDefaultTreatment)
  const [presets, setPresets] = usePresets(params)
  const [saving, setSaving] = useState<'not yet' | 'running' | 'failed'>('not yet')
  // True from the first save onwards, also after a failed one, since 'failed' is not 'not yet'.
  const hasSaved = saving !== 'not yet'

  const content = useDeviceContent(FETCH_ALL_DEVICE_PRESETS_MANAGEMENT, source)
  const isReady = content.status === 'ready'
  // Kept, since a page that fails later must not lose what the person has changed
  const hasOpened = useRef(false)
  // Once true it stays true, whatever the content status does later.
  hasOpened.current ||= isReady
  // Until the page is ready only the defaults are used.
  const texts = withDefaults(
    isReady ? { ...content.page, ...content.entries.common } : {},
    devicePresetsDefaults,
  )
  const withName = (text?: string) => fillIn(text, device.name)
  const { start, showOne } = useDeviceWork(source, device)

  /** A warning that goes on only with its button */
  const ask = ({ title, message, button, goOn }: Question) =>
    showOne(answer => (
      <CustomAlert
        style="warning"
        title={title}
        message={message}
        onClosePress={answer()}
        buttons={[{ text: button, variant: 'outlined', onButtonPress: answer(goOn) }]}
      />
    ))

  // A list of exactly maxPresets is allowed; one more sets this and also hides the save button
  // below. It waits for the page so that the alert has its proper texts.
  const isTooLong = isReady && presets.length > maxPresets
  const wasToldFull = useRef(false)
  // An effect event reads the current texts without making them dependencies of the effect. The
  // ref limits the notice to once per visit, even if the list shrinks and grows too long again.
  const tellFull = useEffectEvent(() => {
    if (wasToldFull.current) return
    wasToldFull.current = true
    ask({
      title: withName(texts.presets_full_alert_title),
      message: withName(texts.presets_full_alert_message),
      button: texts.presets_full_alert_button_text,
    })
  })
  useEffect(() => {
    if (isTooLong) tellFull()
  }, [isTooLong])

  useIgnoredBackKey()

  // Beside the alert of a failed save the list can still be changed, and the next try saves that.
  const latest = useRef(presets)
  // Runs after each change of the list, so the ref holds what was last drawn.
  useEffect(() => {
    latest.current = presets
  }, [presets])

  const save = () =>
    start({
      action: 'savePresets',
      call: 'writeConfigurableTreatments',
      quietWithoutDevice: true,
      waitsForOwner: true,
      message: withName(texts.updating_presets_distractor_text),
      // The list is taken from the ref when the work runs, not when the button was pressed. A
      // retry after removing a preset therefore writes the shorter list.
      async work() {
        setSaving('running')
        // The error is noted for this screen and thrown again; swallowed here, it would make the
        // work look successful, and done would close the stack.
        await savePresets(device, latest.current).catch((error: unknown) => {
          setSaving('failed')
          throw error
        })
      },
      done: () => closeStack(navigation),
      failure: error => ({
        title: texts.save_failed_alert_title,
        message: fillIn(texts.save_failed_alert_message, device.name, messageOf(error)),
        retryText: texts.retry_string,
      }),
    })

  // Does not compare lists: an opened page counts as unsaved even when nothing was touched. The
  // first save ends that for good, so leaving after a failed save brings no warning.
  const isUnsaved = hasOpened.current && !hasSaved
  useKeepsStack(isUnsaved ? 'draft' : undefined)
  useUnsavedChanges(isUnsaved ? 'changed' : 'unchanged', {
    title: texts.confirm_back_alert_title,
    message: texts.confirm_back_alert_message,
    leaveText: texts.confirm_back_alert_button_text,
  })

  const askToRemove = ({ id }: GlisaneTreatment) =>
    ask({
      title: texts.confirm_remove_alert_title,
      message: texts.confirm_remove_alert_message,
      button: texts.confirm_remove_alert_button_text,
      // The updater form filters the list as it is when the person confirms, not as it was when
      // the question appeared.
      goOn: () => setPresets(now => now.filter(it => it.treatment.id !== id)),
    })

  // Read only and modal, so the details are just looked at from here.
  const openDetails = (treatment: GlisaneTreatment) =>
    navigation.navigate('TREATMENT_DETAILS', {
      device,
      treatment,
      isAdding: false,
      isReadOnly: true,
      isModal: true,
      isInitialRoute: false,
    })

  // After a save has begun, the button closes the whole stack instead of going one step back.
  // Before that the opening route gets a plain close button and a later one the back arrow.
  const wayOut = hasSaved ? (
    <CloseButton pressHandler={() => closeStack(navigation)} />
  ) : params.isInitialRoute ? (
    <CloseButton />
  ) : (
    <BackArrow />
  )
  return (
    <ContentPage
      label="device-presets"
      header={<PeltoHeader title={isReady ? texts.title : ''} left={wayOut} />}
      content={content}
      busyLabel="device-presets-busy"
      errorLabel="device-presets-error"
    >
      {() => (
        <>
          <PresetList
            device={device}
            defaultTreatment={params.defaultTreatment ?? ofMaker}
            presets={presets}
            isBusy={saving === 'running'}
            onReorder={setPresets}
            onPress={openDetails}
            onRemovePress={askToRemove}
          />
          {presets.length <= maxPresets && (
            <PageFoot>
              <QVButton
                block
                btnText={texts.update_presets_button_text}
                btnAccessibilityLabel="device-presets-save-btn"
                onPress={save}
              />
            </PageFoot>
          )}
        </>
      )}
    </ContentPage>
  )
}
