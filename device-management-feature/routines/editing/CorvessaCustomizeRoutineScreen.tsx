/*
 * Lets a person edit a draft of a routine and save it. The draft is held here and not in the
 * stores, so leaving without saving costs nothing but the draft. `useDraft` merges what comes from
 * elsewhere, a newer version of the person's routine or a sound picked on another screen. On
 * saving, the draft becomes a routine again, the request starts, and the page closes without
 * waiting for it.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { CorvessaRoutineSourceType, type Routine } from '@qv/device-records/routines/Routine'
import {
  useMyRoutineStore,
  useOrvantaCorvessaRoutineStore,
} from '@qv/device-records/routines/routineStores'
import { useRoutineReference } from '@qv/device-records/routines/useRoutineReference'
import { isAtWork } from '@qv/mobile-ui/alerts/usePanels'
import { useUnsavedChanges } from '@qv/mobile-ui/alerts/useUnsavedChanges'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { AccountAndCart } from '@qv/mobile-ui/header/MarketCart'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import { PageFoot } from '@qv/mobile-ui/page/PageFoot'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { useContent } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'
import { useFocusEffect } from '@react-navigation/native'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { useCallback, useState } from 'react'
import { StyleSheet } from 'react-native'
import { logDeviceEvent } from '../../deviceLog'
import type { DeviceRoutes } from '../../navigation/deviceRoutes'
import { useKeepsStack } from '../../navigation/keptStack'
import { useDevicesInstead } from '../../navigation/useDevicesInstead'
import { customizeDefaults, FETCH_ALL_ROUTINE_CUSTOMIZATION } from './customizeRoutinePage'
import { useCorvessaCustomizeRoutineStore } from './customizeRoutineStore'
import { RoutineEditor } from './RoutineEditor'
import { canSave, draftOf, followRoutine, type RoutineDraft, routineOf } from './routineDraft'
import { saveRoutine } from './saveRoutine'

const screen = 'CorvessaCustomizeRoutineScreen'

type ScreenProps = NativeStackScreenProps<DeviceRoutes, 'CORVESSA_CUSTOMIZE_ROUTINE'>

/** Makes a routine of the person's own out of a given one, or changes it. */
export function CorvessaCustomizeRoutineScreen({ navigation, route }: ScreenProps) {
  // Who comes by a link brings nothing along.
  const { device, routine } = route.params ?? {}
  // The part that edits is a component of its own, so its hooks can count on a device and a
  // routine. Its key starts a fresh draft for another routine.
  const isEmpty = !device || !routine
  useDevicesInstead(isEmpty)
  if (isEmpty) return null
  return (
    <RoutineCustomizing key={routine.id} navigation={navigation} device={device} given={routine} />
  )
}

/**
 * What the person does to a routine, with the sound that they bring from the list of sounds. `routine`
 * is what the draft was made of: their own one as it is by now.
 */
function useDraft(given: Routine) {
  // Both sit in one state because they have to change together: a draft that is paired with
  // another version of its routine would be compared with the wrong values.
  const [{ routine, draft }, setState] = useState({ routine: given, draft: draftOf(given) })
  // Only a `custom` routine is followed. One of the maker can be in this list too, as a favorite,
  // but the draft then stays based on what was given.
  const own = useMyRoutineStore(s =>
    given.source === CorvessaRoutineSourceType.custom
      ? s.myRoutines.find(it => it.id === given.id)
      : undefined,
  )
  // Setting state while rendering makes React start over with the new values before anything is
  // shown. The loop ends because `routine` is `own` from then on. `followRoutine` gets the old
  // version as well as the new one, so it can tell the person's changes from those that came from
  // outside.
  if (own && own !== routine) setState({ routine: own, draft: followRoutine(draft, routine, own) })

  // React calls the outer function once and keeps the inner one, so `setDraft` stays the same for
  // good and the focus effect does not run again after each change. It works on the latest draft,
  // so two changes in a row both count.
  const [setDraft] = useState(
    () => (change: (before: RoutineDraft) => RoutineDraft) =>
      setState(before => ({ ...before, draft: change(before.draft) })),
  )
  // Coming back from the list of sounds gives this screen the focus without mounting it again,
  // which an ordinary effect would miss.
  useFocusEffect(
    useCallback(() => {
      const { corvessaSound, setCorvessaSound } = useCorvessaCustomizeRoutineStore.getState()
      const { id } = corvessaSound
      // Nothing was picked. The choice of no sound is not this case: it comes as the text "none"
      // and goes through.
      if (!id) return
      // The choice is used up here. Left in the store, it would be applied again at the next
      // focus, over whatever the draft has by then.
      setCorvessaSound(undefined, undefined)
      // Picking the sound that the draft already has does not mark it as changed, so leaving
      // afterwards raises no question.
      setDraft(before =>
        before.soundId === id ? before : { ...before, soundId: id, isChanged: true },
      )
    }, [setDraft]),
  )
  return { routine, draft, setDraft }
}

/** Those that the maker offers, and which of them the routine has: the first one if it has another. */
function usePictures({ imageUrl }: RoutineDraft) {
  const urls = useOrvantaCorvessaRoutineStore(s => s.orvantaRoutineImageUrls)
  const pictures = urls.filter(it => it !== undefined)
  const isOffered = pictures.some(it => it === imageUrl)
  // If the maker offers A and B and the routine has C, the choice is A; if nothing is offered, C
  // stays. The replacement is not written to the draft, so it does not count as a change of the
  // person's.
  return { pictures, chosen: isOffered ? imageUrl : (pictures[0] ?? imageUrl) }
}

type Props = Pick<ScreenProps, 'navigation'> & { device: Device; given: Routine }

function RoutineCustomizing({ navigation, device, given }: Props) {
  const content = useContent(FETCH_ALL_ROUTINE_CUSTOMIZATION, screen)
  useRoutineReference()
  const isReady = content.status === 'ready'
  // Until the content is ready these are the defaults alone. The title is held back until then, so
  // that it does not switch from one text to another before the person's eyes.
  const texts = withDefaults(
    isReady ? { ...content.page, ...content.entries.common } : {},
    customizeDefaults,
  )
  // `original` can be newer than `given`. Saving and the editor go by `original`, while the log
  // and the label of the save button go by `given`.
  const { routine: original, draft, setDraft } = useDraft(given)
  const { pictures, chosen } = usePictures(draft)
  const { unsaved_changes_subtitle: subtitle, unsaved_changes_body: body } = texts
  const log = (event: string) => logDeviceEvent(event, screen, { routine: given })
  // Tied to the same flag as the question below, so the stack is kept for as long as there is
  // something to lose.
  useKeepsStack(draft.isChanged ? 'draft' : undefined)
  // Asks before a changed draft is left, and gives back the way to leave without that question.
  // With neither a subtitle nor a body the message is undefined, so no empty lines are drawn.
  const leaveSaved = useUnsavedChanges(draft.isChanged ? 'changed' : 'unchanged', {
    title: texts.unsaved_changes_title,
    messageComponent:
      subtitle || body ? (
        <>
          <ContentText style={[styles.message, styles.strong]}>{subtitle}</ContentText>
          <ContentText style={styles.message}>{body}</ContentText>
        </>
      ) : undefined,
    leaveText: texts.continue_button_text,
    stayText: texts.cancel_button_text,
    hideClose: true,
    onLeave: () => log('Customize_Routine_Confirm_Exit_No_Save'),
    onStay: () => log('Customize_Routine_Cancel_Exit_No_Save'),
  })

  function save() {
    // The save does not begin beside other work, and this page would close without it.
    if (isAtWork()) return
    // Puts in the picture from `usePictures`, which may differ from that of the draft. This is the
    // only place where the replacement becomes part of the routine.
    const routine = routineOf({ ...draft, imageUrl: chosen }, original)
    // Not awaited: a failure is told on the page beneath, where the person can try again from the
    // alert.
    saveRoutine({ device, routine, original, texts })
    // The draft still counts as changed here, so going back directly would ask about changes that
    // are just being saved. The check for focus keeps `goBack` from closing another page that has
    // come to the front.
    leaveSaved(() => {
      if (navigation.isFocused()) navigation.goBack()
    })
  }

  return (
    <ContentPage
      label="customize-routine"
      header={
        <PeltoHeader
          title={isReady ? texts.title : ''}
          left={<BackArrow />}
          right={<AccountAndCart />}
        />
      }
      content={content}
      busyLabel="customize-routine-busy"
      errorLabel="customize-routine-error"
    >
      {() => (
        <>
          <RoutineEditor
            given={original}
            draft={draft}
            onChange={setDraft}
            pictures={pictures}
            onChooseSound={() =>
              navigation.navigate('CORVESSA_SOUND_SELECTION', { soundID: draft.soundId })
            }
            texts={texts}
          />
          <PageFoot>
            <QVButton
              block
              disabled={!canSave(draft)}
              btnText={
                given.source === CorvessaRoutineSourceType.custom
                  ? texts.update_routine_button_text
                  : texts.save_routine_button_text
              }
              btnAccessibilityLabel="customize-routine-save-btn"
              onPress={save}
            />
          </PageFoot>
        </>
      )}
    </ContentPage>
  )
}

const styles = StyleSheet.create({
  message: { ...textStyles.bodyMedium, color: colors.primaryBlack },
  strong: textStyles.bodyMediumBold,
})
