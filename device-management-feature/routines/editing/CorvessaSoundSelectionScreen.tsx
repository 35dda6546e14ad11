/*
 * Lets a person listen to the sounds for a routine and take one of them. The screen first needs
 * two things, the page's texts and a store that holds sounds, and shows an error with a refresh
 * when either cannot be had. Only then is the list mounted, which keeps the choice and the
 * playback through `useSoundChoice`. Saving hands the sound's id and name to the customize store
 * and goes back; the back arrow goes back without touching that store. Nothing is sent to a
 * service from here.
 */
import type { CorvessaSound } from '@qv/device-records/routines/referenceRecords'
import { useOrvantaCorvessaRoutineStore } from '@qv/device-records/routines/routineStores'
import {
  loadRoutineReference,
  useRoutineReference,
} from '@qv/device-records/routines/useRoutineReference'
import { AlertText } from '@qv/mobile-ui/base/LiveText'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { SoundOnIcon } from '@qv/mobile-ui/icons/runIcons'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import { PageError } from '@qv/mobile-ui/page/PageError'
import { PageFoot } from '@qv/mobile-ui/page/PageFoot'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { pictureSource } from '@qv/services/content/picture'
import { useContent } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { Image } from 'expo-image'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { logDeviceEvent } from '../../deviceLog'
import type { DeviceRoutes } from '../../navigation/deviceRoutes'
import { useKeepsStack } from '../../navigation/keptStack'
import { RadioRow } from '../../widgets/RadioRow'
import { useCorvessaCustomizeRoutineStore } from './customizeRoutineStore'
import { SoundControl } from './SoundControl'
import { FETCH_SOUND_SELECTION, type SoundTexts, soundDefaults } from './soundSelectionPage'
import { useSoundChoice } from './useSoundChoice'

const screen = 'CorvessaSoundSelectionScreen'

const logSound = (event: string, { id, name }: CorvessaSound) =>
  logDeviceEvent(event, screen, { soundID: id, soundName: name })

/** The sound that plays during a routine of the person's own. */
export function CorvessaSoundSelectionScreen({
  navigation,
  route,
}: NativeStackScreenProps<DeviceRoutes, 'CORVESSA_SOUND_SELECTION'>) {
  const content = useContent(FETCH_SOUND_SELECTION, screen)
  // The selector gives a boolean, so the screen renders again when the store goes from no sounds
  // to some, not at each change of the list.
  const hasSounds = useOrvantaCorvessaRoutineStore(s => s.orvantaSounds.length > 0)
  // Its result is not used here: the sounds are read from the store, as in the line above.
  useRoutineReference()

  // A second press while the page is already on its way out finds it no longer focused and does
  // nothing. Without the check, that press could take the page below off the stack as well.
  const leave = () => {
    if (navigation.isFocused()) navigation.goBack()
  }

  // The choice lives inside the list, so it goes away with the page and there is nothing to undo
  // here.
  function back() {
    logDeviceEvent('Customize_Routine_Sound_No_Save', screen, {})
    leave()
  }

  // The store is written before the page is left, so the choice is already there when the page of
  // the routine comes back into view.
  function save(sound: CorvessaSound) {
    logSound('Customize_Routine_Save_Selected_Sound', sound)
    useCorvessaCustomizeRoutineStore.getState().setCorvessaSound(sound.id, sound.name)
    leave()
  }

  // The title stays unset until the page has come, and an empty title then gives way to the
  // default one. The two errors share a label but not a remedy: `ContentPage` is given the content
  // itself, whereas missing sounds are fetched again with `loadRoutineReference`.
  return (
    <ContentPage
      label="sound-selection"
      header={
        <PeltoHeader
          title={content.page && (content.page.title || soundDefaults.title)}
          left={<BackArrow pressHandler={back} />}
        />
      }
      content={content}
      busyLabel="sound-selection-busy"
      errorLabel="sound-selection-error"
    >
      {page =>
        hasSounds ? (
          <SoundList
            given={route.params?.soundID}
            texts={withDefaults(page, soundDefaults)}
            onSave={save}
          />
        ) : (
          <PageError label="sound-selection-error" refresh={loadRoutineReference} />
        )
      }
    </ContentPage>
  )
}

type Props = {
  /** The sound that the routine has so far */
  given?: string
  /**
   * Already laid over `soundDefaults` by the screen, so the texts that have a default are not
   * checked again here.
   */
  texts: SoundTexts
  onSave: (sound: CorvessaSound) => void
}

/**
 * Apart from the screen, so that the chosen sound plays only once the page has its pause button.
 */
function SoundList({ given, texts, onSave }: Props) {
  // `chosen` may be missing, for which the code below provides. `isPicked` is a separate matter:
  // it alone enables the save button and marks the stack as a draft, so a sound that was merely
  // given does not count as a change.
  const { sounds, chosen, state, isPicked, canPlay, pick, toggle } = useSoundChoice(given)
  useKeepsStack(isPicked ? 'draft' : undefined)
  const failure = useSharedText('genericErrorMessage', 'That did not work. Please try again.')
  // With nothing chosen, the first row carries the mark, while the foot goes by `chosen` and shows
  // `no_sound_text`. Rows are compared by identity, so `chosen` has to be an object out of
  // `sounds` for its row to be marked.
  const shown = chosen ?? sounds[0]
  // The two mark pictures are used as a pair: if either is missing, `RadioRow` gets no picture for
  // any row, so that chosen and free rows never differ in style.
  const free = pictureSource(texts.radio_icon_deselectedConnection)
  const taken = pictureSource(texts.radio_icon_selectedConnection)
  const icon = pictureSource(texts.sound_iconConnection)

  // The button of the chosen row pauses or resumes that sound; the button of any other row makes
  // its sound the chosen one. The early return also keeps a mere pause from being logged as a
  // selection.
  function press(sound: CorvessaSound) {
    if (sound === chosen) return toggle()
    logSound('Customize_Routine_Select_Sound', sound)
    pick(sound)
  }

  // There is one playback state for the whole list, and it belongs to the chosen sound, so the
  // other rows are told 'stopped'. The control in the foot acts on that same sound and state, and
  // thus always agrees with the control in its row.
  return (
    <>
      <ScrollView
        accessibilityRole="radiogroup"
        aria-label={texts.title}
        style={styles.page}
        contentContainerStyle={styles.list}
      >
        {sounds.map((sound, index) => (
          <View key={sound.id} style={[styles.row, index > 0 && styles.rule]}>
            <View style={styles.choice}>
              <RadioRow
                testLabel={`sound-selection-${sound.id}`}
                label={sound.name}
                isChosen={sound === shown}
                mark={
                  free &&
                  taken && <Image source={sound === shown ? taken : free} style={styles.mark} />
                }
                onPress={() => pick(sound)}
              />
            </View>
            {canPlay(sound) && (
              <SoundControl
                label={`sound-selection-${sound.id}-play-btn`}
                name={sound.name}
                state={sound === chosen ? state : 'stopped'}
                texts={texts}
                onPress={() => press(sound)}
              />
            )}
          </View>
        ))}
      </ScrollView>
      <PageFoot>
        <View style={styles.chosen}>
          {icon ? (
            <Image source={icon} contentFit="contain" style={styles.icon} />
          ) : (
            <SoundOnIcon color={colors.primaryBlack} />
          )}
          <View style={styles.texts}>
            <Text style={styles.name} {...accessibility('sound-selection-chosen')}>
              {chosen?.name ?? texts.no_sound_text}
            </Text>
            {state === 'failed' && <AlertText style={styles.failure}>{failure}</AlertText>}
          </View>
          {chosen && canPlay(chosen) && (
            <SoundControl
              label="sound-selection-play-btn"
              name={chosen.name}
              state={state}
              texts={texts}
              onPress={toggle}
            />
          )}
        </View>
        <QVButton
          block
          disabled={!isPicked}
          btnText={texts.update_sound_text}
          btnAccessibilityLabel="sound-selection-use-btn"
          onPress={() => chosen && onSave(chosen)}
        />
      </PageFoot>
    </>
  )
}

/**
 * `rule` is given to rows from the second one on, which puts a line between rows and none above
 * the first.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.primaryGray },
  list: { margin: 20, borderRadius: 5, backgroundColor: colors.white },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginLeft: 16,
    paddingRight: 6,
    paddingVertical: 4,
  },
  rule: { borderTopWidth: 1, borderColor: colors.neutral30 },
  choice: { flex: 1 },
  mark: { width: 24, height: 24 },
  chosen: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  icon: { width: 24, height: 24 },
  texts: { flex: 1 },
  name: { ...textStyles.bodyMediumBold, color: colors.primaryBlack },
  failure: { ...textStyles.bodySmall, color: colors.errorMain },
})
