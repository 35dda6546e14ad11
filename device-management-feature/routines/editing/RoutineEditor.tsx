/*
 * Shows a routine's draft as one scrolling form, in which picture, name, steps and sound can be
 * changed. The draft belongs to the parent: each edit is passed up through `onChange` as a
 * function of the draft, and the result comes back as a prop. The rules for names and minutes are
 * in `routineDraft`, while the picture and the order of the steps are set right here. The sound is
 * only displayed, since choosing one is left to another page.
 */
import type { Routine } from '@qv/device-records/routines/Routine'
import { useOrvantaCorvessaRoutineStore } from '@qv/device-records/routines/routineStores'
import { DraggableList } from '@qv/mobile-ui/draggableList/DraggableList'
import { SoundOnIcon } from '@qv/mobile-ui/icons/runIcons'
import { DataHeader } from '@qv/mobile-ui/page/DataHeader'
import { Layout } from '@qv/mobile-ui/page/layout'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native'
import Animated, { useAnimatedRef } from 'react-native-reanimated'
import { GridIcon } from '../../look/routineIcons'
import { NameField } from '../../widgets/NameField'
import { PictureCarousel } from '../../widgets/PictureCarousel'
import { CorvessaCustomizeAreaListCard } from './CustomizeAreaListCard'
import type { CustomizeTexts } from './customizeRoutinePage'
import { changeMinutes, type RoutineDraft, withName } from './routineDraft'

type Props = {
  /** As it was */
  given: Routine
  /**
   * Holds the id of the sound and of each step, but no names for sounds or areas; those are looked
   * up in the store.
   */
  draft: RoutineDraft
  /**
   * Takes a function, not a finished draft, so that a change builds on the draft it is applied to
   * and not on the one last rendered here.
   */
  onChange: (change: (draft: RoutineDraft) => RoutineDraft) => void
  /** Among which the routine takes one */
  pictures: string[]
  /**
   * The chosen sound does not return through this call; it shows once `draft.soundId` has changed.
   */
  onChooseSound: () => void
  texts: CustomizeTexts
}

/** The picture, the name, the steps and the sound of a routine. */
export function RoutineEditor({ given, draft, onChange, pictures, onChooseSound, texts }: Props) {
  // Shared with `DraggableList`, which has to know the scroll view that its rows lie in.
  const page = useAnimatedRef<Animated.ScrollView>()
  const pictureName = useSharedText('picture', 'Picture')
  // The names of the areas stand in for steps that have no name of their own; if neither is found,
  // the title is empty.
  const areas = useOrvantaCorvessaRoutineStore(s => s.orvantaAreas)
  // Undefined when the draft has no sound, or one that the store does not hold; the page then
  // shows `no_sound_text`. As the selector gives a string, a new list with the same name in it
  // causes no render.
  const sound = useOrvantaCorvessaRoutineStore(
    s => s.orvantaSounds.find(it => it.id === draft.soundId)?.name,
  )
  // The carousel starts at the draft's picture: `indexOf` gives -1 for one that is missing or not
  // on offer, and `Math.max` turns that into 0, the first picture. Choosing a picture and
  // reordering set `isChanged` by hand, because they bypass the helpers; without it `canSave`
  // could stay false. Minutes are changed by the step's id and not its place, so a change still
  // finds its step after a reorder.
  return (
    <Animated.ScrollView
      ref={page}
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="interactive"
      style={styles.page}
      contentContainerStyle={styles.content}
    >
      {pictures.length > 0 && (
        <PictureCarousel
          // Begins anew where another phone has chosen another one.
          key={given.imageUrl}
          label="customize-routine-picture"
          name={pictureName}
          pictures={pictures}
          first={Math.max(pictures.indexOf(draft.imageUrl ?? ''), 0)}
          onChoose={place =>
            onChange(before => ({ ...before, imageUrl: pictures[place], isChanged: true }))
          }
        />
      )}
      <NameField
        testLabel="customize-routine-name"
        label={texts.routine_name_text}
        placeholder={texts.routine_name_placeholder}
        value={draft.name}
        onChange={name => onChange(before => withName(before, name, given))}
      />
      <View>
        <DataHeader showExpand={false} icon={GridIcon} title={texts.areas_text} />
        <Text style={styles.unit}>{texts.minutes_text}</Text>
        <DraggableList
          page={page}
          items={draft.steps}
          keyOf={it => it.id}
          onReorder={steps => onChange(before => ({ ...before, steps, isChanged: true }))}
          renderItem={({ id, step }) => (
            <View style={styles.step}>
              <CorvessaCustomizeAreaListCard
                label={`customize-routine-step-${id}`}
                title={step.name || areas.find(it => it.type === step.areaType)?.name || ''}
                step={step}
                unit={texts.minutes_text}
                onChange={by => onChange(before => changeMinutes(before, id, by))}
              />
            </View>
          )}
        />
      </View>
      <View>
        <DataHeader showExpand={false} icon={SoundOnIcon} title={texts.sound_text} />
        <View style={styles.sound}>
          <Text style={styles.soundName} {...accessibility('customize-routine-sound')}>
            {sound || texts.no_sound_text}
          </Text>
          <TouchableOpacity
            accessibilityRole="button"
            onPress={() => onChooseSound()}
            style={styles.link}
            {...accessibility('customize-routine-choose-sound-btn')}
          >
            <Text style={styles.linkText}>{texts.choose_sound_text}</Text>
          </TouchableOpacity>
        </View>
      </View>
    </Animated.ScrollView>
  )
}

/**
 * `flexWrap` on the sound's row lets the link move below a long name instead of squeezing it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.primaryGray },
  content: { gap: 28, paddingVertical: 20 },
  unit: {
    ...textStyles.bodySmall,
    paddingVertical: 8,
    paddingHorizontal: 26,
    textAlign: 'right',
    color: colors.primaryBlack,
  },
  step: { paddingBottom: 8, paddingHorizontal: 20 },
  sound: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 16,
    paddingHorizontal: 20,
    backgroundColor: colors.white,
  },
  soundName: { ...textStyles.bodyMedium, paddingVertical: 10, color: colors.primaryBlack },
  link: { minHeight: Layout.DEFAULT_BUTTON_HEIGHT, justifyContent: 'center' },
  linkText: {
    ...textStyles.bodyMedium,
    textDecorationLine: 'underline',
    color: colors.accentA40,
  },
})
