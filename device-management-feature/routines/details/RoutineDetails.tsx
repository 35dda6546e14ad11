/*
 * Draws one routine with its picture, facts, steps and product suggestions, and a button to run
 * it. `useShownRoutine` decides which routine that is by now, and `useRoutineActions` gets that
 * routine for the buttons, so both speak of the same one. The two are joined by `awaitCopy`:
 * customizing a routine of the maker makes the page move on to the person's copy. The routine's
 * source decides which buttons there are.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { unitBeside } from '@qv/device-records/formats/duration'
import { CorvessaRoutineSourceType, type Routine } from '@qv/device-records/routines/Routine'
import { CorvessaRoutineAreaCard } from '@qv/device-records/routines/RoutineAreaCard'
import { useOrvantaCorvessaRoutineStore } from '@qv/device-records/routines/routineStores'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { ChecklistIcon, SoundOnIcon } from '@qv/mobile-ui/icons/runIcons'
import { HeartFilledIcon, HeartIcon, Trash2Icon } from '@qv/mobile-ui/icons/treatmentIcons'
import type { VectorIconProps } from '@qv/mobile-ui/icons/vectorIcon'
import { DataHeader } from '@qv/mobile-ui/page/DataHeader'
import { PageFoot } from '@qv/mobile-ui/page/PageFoot'
import { QVToast } from '@qv/mobile-ui/toast/QVToast'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import type { ComponentType } from 'react'
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { ClockIcon, SlidersIcon } from '../../look/routineIcons'
import { useDeviceColors } from '../../look/useDeviceColors'
import { CorvessaRoutineProductsWidget, ProductUpsellWidget } from '../../suggestions/suggestions'
import { PictureButton } from '../../widgets/PictureButton'
import { ShadedPicture } from '../../widgets/ShadedPicture'
import { getCorvessaRoutineDuration, getCorvessaRoutineMinutes } from '../routineFacts'
import { useRoutineSuggestions } from '../useRoutineSuggestions'
import type { DetailsTexts } from './routineDetailsPage'
import { useRoutineActions } from './useRoutineActions'
import { useShownRoutine } from './useShownRoutine'

/**
 * A `preDefined` routine can be a favorite, a `custom` one can be deleted, and one of source
 * `kexiScore` can be neither of these nor customized.
 */
const { preDefined, custom, kexiScore } = CorvessaRoutineSourceType

type Props = {
  /** As the route brought it */
  given: Routine
  device: Device
  fromLumbra: boolean
  /**
   * Already filled with the defaults, so the labels of the buttons below are there even where the
   * editors wrote nothing.
   */
  texts: DetailsTexts
}

/**
 * `given` stays what the route brought, while `routine` follows the stores. Use `routine` for what
 * is shown or acted on; `given` is only where the search for it starts.
 */
export function RoutineDetails({ given, device, fromLumbra, texts }: Props) {
  // Follows the window, so the picture keeps its proportion when the phone is turned: a width of
  // 400 gives it a height of at least 212.
  const { width } = useWindowDimensions()
  const palette = useDeviceColors(device)
  const { routine, isFavorite, awaitCopy } = useShownRoutine(given)
  const actions = useRoutineActions(routine, { device, fromLumbra, texts, awaitCopy })
  // Goes by the routine from the route, so the suggestions are not looked up for the copy when the
  // page moves on to that.
  const suggestions = useRoutineSuggestions(given)
  // Gives something empty both for a routine without a sound and for an id that is not in the
  // list; either way the page shows `no_sound_text`. The selector returns plain text, so a change
  // elsewhere in the store does not draw the page again.
  const sound = useOrvantaCorvessaRoutineStore(
    s => routine.soundId && s.orvantaSounds.find(it => it.id === routine.soundId)?.name,
  )
  // At most one of these names is shown, but both are hooks and so cannot be called only for the
  // source that needs them.
  const names = {
    favorite: useSharedText('favorite', 'Favorite'),
    remove: useSharedText('remove', 'Remove'),
  }
  // The duration is in seconds. Exactly 60 takes the singular; 90 or 600 take the plural, and so
  // does a routine of 0.
  const unit =
    getCorvessaRoutineDuration(routine) === 60 ? texts.minute_string : texts.minutes_string
  // The capital letter matters: JSX takes a name in lower case for a built-in element and not for
  // this variable.
  const Heart = isFavorite ? HeartFilledIcon : HeartIcon

  // The foot stands outside the scrolled part, so the run button stays in reach however many steps
  // there are. The steps are keyed by their place, and the id on the `ScrollView` mounts them anew
  // when the copy takes over, so no card carries state from one routine to the other.
  return (
    <>
      {/* The copy that a person has made shows its name first. */}
      <ScrollView key={routine.id} style={styles.page} contentContainerStyle={styles.content}>
        <ShadedPicture url={routine.imageUrl} style={{ minHeight: width * 0.53 }}>
          <Heading numberOfLines={3} style={styles.name}>
            {routine.name}
          </Heading>
          {routine.source === preDefined && (
            <PictureButton
              label="routine-details-favorite-btn"
              name={names.favorite}
              isOn={isFavorite}
              onPress={actions.toggleFavorite}
            >
              <Heart color={palette.primaryA} />
            </PictureButton>
          )}
          {routine.source === custom && (
            <PictureButton
              isDark
              label="routine-details-delete-btn"
              name={names.remove}
              onPress={actions.remove}
            >
              <Trash2Icon color={colors.white} />
            </PictureButton>
          )}
        </ShadedPicture>
        <View style={[styles.summary, { backgroundColor: palette.background }]}>
          <ContentText style={styles.text}>{routine.description}</ContentText>
          <Fact
            icon={ClockIcon}
            label="routine-details-duration"
            text={`${getCorvessaRoutineMinutes(routine)} ${unitBeside(unit)}`}
          />
          <Fact
            icon={SoundOnIcon}
            label="routine-details-sound"
            text={sound || texts.no_sound_text}
          />
          {routine.source !== kexiScore && (
            <QVButton
              block
              variant="outlined"
              icon={<SlidersIcon color={colors.primaryBlack} />}
              btnText={
                routine.source === preDefined
                  ? texts.customize_routine_button_text
                  : texts.edit_routine_button_text
              }
              btnAccessibilityLabel="routine-details-customize-btn"
              onPress={actions.customize}
            />
          )}
        </View>
        {suggestions.products.length > 0 && (
          <CorvessaRoutineProductsWidget
            device={device}
            screen="CorvessaRoutineDetailsScreen"
            products={suggestions.products}
            title={texts.products_title}
          />
        )}
        <DataHeader showExpand={false} icon={ChecklistIcon} title={texts.routine_preview_title} />
        {routine.steps.map((step, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a step is its place
          <CorvessaRoutineAreaCard key={index} routineStep={step} isFirst={index === 0} />
        ))}
        {suggestions.considered.length > 0 && (
          <ProductUpsellWidget
            device={device}
            screen="CorvessaRoutineDetailsScreen"
            skus={suggestions.considered.map(({ sku }) => sku)}
            title={texts.considerations_title}
          />
        )}
      </ScrollView>
      <PageFoot>
        <QVButton
          block
          btnText={texts.run_routine_button_text}
          btnAccessibilityLabel="routine-details-run-btn"
          btnStyles={{ backgroundColor: palette.primaryA, borderColor: palette.primaryA }}
          onPress={actions.run}
        />
      </PageFoot>
      <QVToast />
    </>
  )
}

/**
 * The icon comes as a component and not as a drawn element, which leaves its color to `Fact`.
 */
type FactProps = { icon: ComponentType<VectorIconProps>; label: string; text: string }

/**
 * The label goes on the text itself, so whoever looks it up reads just the value, such as "10
 * minutes". Renaming `icon` to `Icon` is what lets JSX draw it as a component.
 */
const Fact = ({ icon: Icon, label, text }: FactProps) => (
  <View style={styles.fact}>
    <Icon color={colors.primaryBlack} />
    <Text style={styles.factText} {...accessibility(label)}>
      {text}
    </Text>
  </View>
)

/**
 * A long name can get narrower than its words because of `minWidth: 0`, and so leaves room for the
 * button beside it. In the same way `flexShrink` makes a long fact wrap next to its icon and not
 * run out of the row.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  content: { paddingBottom: 24 },
  name: {
    ...textStyles.headlineMedium_H5,
    flex: 1,
    minWidth: 0,
    alignSelf: 'flex-end',
    color: colors.white,
  },
  summary: { gap: 12, padding: 20 },
  text: { ...textStyles.bodyMedium, color: colors.primaryBlack },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  factText: { ...textStyles.bodyMedium, flexShrink: 1, color: colors.primaryBlack },
})
