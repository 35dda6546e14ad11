/*
 * Draws one row for a treatment and reports presses through callbacks, keeping no state of its
 * own. Its flags decide which parts appear: the remove button needs a card that is neither new nor
 * fixed, and the drag handle needs `showMove` on a card that is not fixed. `isExtra` wins over
 * `isNew`, so a new treatment with no slot gets the veil and not the frame.
 */
import { rgbToHex } from '@qv/device-records/palette/color'
import { SHADING_DARKEN, SHADING_LIGHTEN } from '@qv/device-records/palette/deviceColors'
import type { GlisaneTreatment } from '@qv/device-records/treatments/GlisaneTreatment'
import { DragHandle } from '@qv/mobile-ui/draggableList/DragHandle'
import { SubtractIcon } from '@qv/mobile-ui/icons/markIcons'
import { RearrangeIcon } from '@qv/mobile-ui/icons/treatmentIcons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { Image } from 'expo-image'
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native'
import type { DeviceTreatmentSlot } from '../../devices/treatmentSlotStore'
import { TreatmentSlotIndicator } from '../../widgets/TreatmentSlotIndicator'
import { getTreatmentSourceName } from '../treatmentFacts'

type Props = {
  treatment: GlisaneTreatment
  /**
   * Just the colour is taken from the slot. The number shown comes from `slotNumber`, which
   * `PresetList` derives from the row's place.
   */
  treatmentSlot: Pick<DeviceTreatmentSlot, 'red' | 'green' | 'blue'>
  slotNumber: number
  /** It is being added. */
  isNew?: boolean
  /** There is no slot left for it. */
  isExtra?: boolean
  /** Every device has it. */
  isFixed?: boolean
  /** Only within a `DraggableList` */
  showMove?: boolean
  onPress: () => void
  /**
   * Called for cards that show the remove button. If it is left out there, the button stays
   * visible and a press does nothing.
   */
  onRemovePress?: () => void
}

/** One slot of a facial device, on the picture of its treatment. */
export function DeviceTreatmentManagementCard({
  treatment,
  treatmentSlot: { red, green, blue },
  slotNumber,
  isNew = false,
  isExtra = false,
  isFixed = false,
  showMove = false,
  onPress,
  onRemovePress,
}: Props) {
  // Joined with the treatment's name, as in "Remove: Morning", so that a screen reader can tell
  // the buttons of several rows apart.
  const remove = useSharedText('remove', 'Remove')
  // The base of three labels: for slot 2 they are `device-preset-2`, `device-preset-2-remove-btn`
  // and `device-preset-2-move`. It follows the place and not the treatment, so it changes when
  // rows are reordered.
  const label = `device-preset-${slotNumber}`
  // Later children are painted over earlier ones. The picture and its shade therefore come first,
  // under the buttons and texts, and the frame or veil comes last, over everything.
  return (
    <View style={styles.card}>
      {treatment.imageUrl && (
        <Image
          source={{ uri: treatment.imageUrl }}
          contentFit="cover"
          blurRadius={3}
          style={styles.picture}
        />
      )}
      <View style={[StyleSheet.absoluteFill, { backgroundColor: SHADING_DARKEN }]} />
      {!isNew && !isFixed && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={`${remove}: ${treatment.name}`}
          activeOpacity={0.7}
          onPress={() => onRemovePress?.()}
          style={styles.side}
          {...accessibility(`${label}-remove-btn`)}
        >
          <View style={styles.remove}>
            <SubtractIcon color={colors.white} />
          </View>
        </TouchableOpacity>
      )}
      <TouchableOpacity
        accessibilityRole="button"
        activeOpacity={0.7}
        onPress={() => onPress()}
        style={styles.middle}
        {...accessibility(label)}
      >
        <TreatmentSlotIndicator
          showSlotNumber
          slotNumber={slotNumber}
          color={rgbToHex(red, green, blue)}
          size={44}
        />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.name}>
            {treatment.name}
          </Text>
          <Text numberOfLines={1} style={styles.source}>
            {getTreatmentSourceName(treatment.type)}
          </Text>
        </View>
      </TouchableOpacity>
      {showMove && !isFixed && (
        <DragHandle label={`${label}-move`} name={treatment.name}>
          <RearrangeIcon size={30} color={colors.white} />
        </DragHandle>
      )}
      {isNew && !isExtra && <View style={styles.frame} />}
      {isExtra && <View style={styles.veil} />}
    </View>
  )
}

/**
 * `overflow` on the card cuts off the 6 points by which the picture reaches past each edge, and
 * keeps the rounded corners. `flex: 1` on the middle and its texts leaves the side controls their
 * width, so a long name is shortened instead.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 80,
    paddingHorizontal: 8,
    borderRadius: 5,
    overflow: 'hidden',
    // Until the picture has come, and where there is none
    backgroundColor: colors.neutral50,
  },
  // A blurred picture fades towards its edges, so these lie outside.
  picture: { position: 'absolute', top: -6, right: -6, bottom: -6, left: -6 },
  side: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  remove: {
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.errorMain,
  },
  middle: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: 8,
  },
  texts: { flex: 1, gap: 2 },
  name: { ...textStyles.bodyMediumBold, color: colors.white },
  source: { ...textStyles.bodySmall, color: colors.white },
  frame: {
    ...StyleSheet.absoluteFill,
    borderWidth: 2,
    borderRadius: 5,
    borderColor: colors.accentA30,
    pointerEvents: 'none',
  },
  // What lies below it can still be pressed.
  veil: {
    ...StyleSheet.absoluteFill,
    backgroundColor: SHADING_LIGHTEN,
    pointerEvents: 'none',
  },
})
