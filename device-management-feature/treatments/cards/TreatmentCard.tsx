/*
 * Draws one treatment as a card with its picture, name, source, number of areas and duration.
 * `displayType` decides through `parts` whether slot markers and the accessory are drawn, and
 * makes the `details` card smaller. The run button depends on its handler alone. Markers,
 * accessory and run button are siblings of the pressable area and come after it, so they lie above
 * it and a press on the run button does not open the card too.
 */
import { formatNumericDuration } from '@qv/device-records/formats/duration'
import { getDeviceColors } from '@qv/device-records/palette/deviceColors'
import type { GlisaneTreatment } from '@qv/device-records/treatments/GlisaneTreatment'
import { useOrvantaTreatmentStore } from '@qv/device-records/treatments/treatmentStores'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { DeviceSubType, DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { accessibility } from '@qv/services/accessibility'
import { Image } from 'expo-image'
import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { RunButton, runButtonSize } from '../../widgets/RunButton'
import { getTreatmentDuration } from '../treatmentFacts'
import { TreatmentCardAccessory } from './TreatmentCardAccessory'
import { TreatmentSlotMarkers } from './TreatmentSlotMarkers'
import { useTreatmentCardContent } from './useTreatmentCardContent'

/** Where a card stands. All but `details` are those of the library. */
export const TreatmentCardDisplayType = {
  details: 'details',
  myTreatments: 'myTreatments',
  discover: 'discover',
  myDevice: 'myDevice',
} as const
/**
 * Shares its name with the object above, so one import serves as both the values and the type of
 * their union.
 */
export type TreatmentCardDisplayType =
  (typeof TreatmentCardDisplayType)[keyof typeof TreatmentCardDisplayType]

/**
 * `satisfies` demands an entry for each display type, so a new type does not compile until its
 * parts are settled here.
 */
const parts = {
  details: { hasMarkers: false, hasAccessory: false },
  myTreatments: { hasMarkers: true, hasAccessory: true },
  discover: { hasMarkers: false, hasAccessory: true },
  myDevice: { hasMarkers: true, hasAccessory: false },
} satisfies Record<TreatmentCardDisplayType, object>

type Props = {
  treatment: GlisaneTreatment
  displayType: TreatmentCardDisplayType
  onPress: () => void
  /**
   * Handed on to the accessory, as is `onEditPress`. Neither has any effect with `details` or
   * `myDevice`, where no accessory is drawn.
   */
  onFavoritePress?: () => void
  onEditPress?: () => void
  /** Without it the treatment cannot be run from here. */
  onRunPress?: () => void
}

/** One treatment in a list. */
export function TreatmentCard({
  treatment,
  displayType,
  onPress,
  onFavoritePress,
  onEditPress,
  onRunPress,
}: Props) {
  const { width } = useWindowDimensions()
  // The selector returns only the name, so the card is drawn again when that text changes and not
  // on every change of the store. If no source has the treatment's type, the result is undefined
  // and the line stays blank.
  const source = useOrvantaTreatmentStore(
    s => s.orvantaTreatmentSources.find(it => it.type === treatment.type)?.name,
  )
  const content = useTreatmentCardContent()
  const { hasMarkers, hasAccessory } = parts[displayType]
  // Small cards have a fixed height, one line for the name instead of two, and a width of 80
  // percent of the window: 312 in a window 390 wide. The width follows the window when it is
  // turned or resized.
  const isSmall = displayType === TreatmentCardDisplayType.details
  return (
    <View style={[styles.card, isSmall && [styles.smallCard, { width: width * 0.8 }]]}>
      <Pressable
        accessibilityRole="button"
        onPress={() => onPress()}
        style={({ pressed }) => [styles.touch, pressed && styles.pressed]}
        {...accessibility('treatment-card')}
      >
        {treatment.imageUrl && (
          <Image
            source={{ uri: treatment.imageUrl }}
            contentFit="cover"
            transition={200}
            style={styles.picture}
          />
        )}
        <View style={[styles.panel, isSmall && styles.smallPanel]}>
          <Text
            numberOfLines={isSmall ? 1 : 2}
            style={[styles.name, hasAccessory && styles.besideAccessory]}
          >
            {treatment.name}
          </Text>
          <Text numberOfLines={1} style={styles.source}>
            {source}
          </Text>
          <Text numberOfLines={1} style={styles.fact}>
            {content.countAreas(treatment.zones.length)}
          </Text>
          <Text numberOfLines={1} style={styles.fact}>
            {formatNumericDuration(getTreatmentDuration(treatment))}
          </Text>
        </View>
      </Pressable>
      {hasMarkers && <TreatmentSlotMarkers treatmentId={treatment.id} />}
      {hasAccessory && (
        <TreatmentCardAccessory
          treatment={treatment}
          onFavoritePress={onFavoritePress}
          onEditPress={onEditPress}
        />
      )}
      {onRunPress && (
        <RunButton
          label="treatment-card-run-btn"
          name={treatment.name}
          color={getDeviceColors(DeviceType.Glisane, DeviceSubType.Undefined).primaryB}
          icon={content.playIcon}
          iconSize={30}
          isLoading={content.isLoading}
          onPress={onRunPress}
          style={styles.run}
        />
      )}
    </View>
  )
}

/** From the card's edges */
const inset = 10

/**
 * The picture is 160 wide and lies under the panel, which starts at 123 and so covers its last 37
 * with white. The picture has to stay before the panel in the markup for this. Source and facts
 * keep `runButtonSize + 12` free at the right, so that long texts end before the run button, and
 * `besideAccessory` does the same for the name. The card's `overflow` cuts the picture to the
 * round corners.
 */
const styles = StyleSheet.create({
  card: { minHeight: 130, borderRadius: 5, overflow: 'hidden', backgroundColor: colors.white },
  smallCard: { height: 130, backgroundColor: colors.neutral30 },
  touch: { flexGrow: 1 },
  pressed: { opacity: 0.6 },
  picture: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 160 },
  panel: {
    flexGrow: 1,
    justifyContent: 'center',
    margin: inset,
    marginLeft: 123,
    paddingVertical: 6,
    paddingLeft: 10,
    backgroundColor: colors.white,
  },
  smallPanel: { marginLeft: inset },
  name: { ...textStyles.bodyMediumBold, paddingRight: 10, color: colors.primaryBlack },
  besideAccessory: { paddingRight: 26 },
  source: {
    ...textStyles.bodySmall,
    marginBottom: 4,
    paddingRight: runButtonSize + 12,
    color: colors.neutral70,
  },
  fact: { ...textStyles.bodySmall, paddingRight: runButtonSize + 12, color: colors.primaryBlack },
  run: {
    right: inset + 4,
    bottom: inset + 4,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.25)',
  },
})
