/*
 * Draws one row of the zone list during a run: a numbered disc, a name, and either a running label
 * or the zone's duration. Whether the row is active follows solely from comparing two indexes, and
 * that result sets the disc colour, the font weight and the text on the right. The name comes from
 * the zone, else from the treatment store, else from the content texts.
 */
import { formatNumericDuration } from '@qv/device-records/formats/duration'
import { partQuery, usePartContent } from '@qv/device-records/partContent'
import type { TreatmentZone } from '@qv/device-records/treatments/GlisaneTreatment'
import { useOrvantaTreatmentStore } from '@qv/device-records/treatments/treatmentStores'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { from, text } from '@qv/services/content/fields'
import { StyleSheet, Text, View } from 'react-native'

const RUN_CARD = partQuery('fetchAllTreatmentZoneRunCardComponent', {
  card: from('all_treatment_zone_run_card_component', { running_label: text }),
  common: from('all_common_strings', { undefined_string: text }),
})

type Props = {
  treatmentZone: TreatmentZone
  /** Both from 0 */
  zoneNumber: number
  activeZone: number
}

/** A zone of the treatment that runs: the one at work says so, the others how long they take. */
export function TreatmentZoneRunCard({ treatmentZone, zoneNumber, activeZone }: Props) {
  const { fields } = usePartContent(RUN_CARD, 'TreatmentZoneRunCard')
  // Selects just the name, so other changes in the store do not redraw the row. An area type
  // without a match gives undefined, and because the name is chosen with `||`, an empty zone name
  // falls through to this one too.
  const areaName = useOrvantaTreatmentStore(
    s => s.orvantaTreatmentZoneAreas.find(it => it.type === treatmentZone.areaType)?.name,
  )
  // With `activeZone` 1, the row with `zoneNumber` 1 shows disc 2 in bold with the running label,
  // while rows 0 and 2 show their durations. A zone that is already over therefore looks the same
  // as one still to come.
  const isActive = zoneNumber === activeZone
  const weight = isActive ? styles.bold : styles.regular
  return (
    <View style={styles.row} {...accessibility(`treatment-zone-${zoneNumber}`)}>
      <View style={[styles.disc, isActive && styles.activeDisc]}>
        <Text style={styles.number}>{zoneNumber + 1}</Text>
      </View>
      <Text style={[styles.name, weight]}>
        {treatmentZone.name || areaName || fields.undefined_string}
      </Text>
      <Text style={weight}>
        {isActive ? fields.running_label : formatNumericDuration(treatmentZone.duration)}
      </Text>
    </View>
  )
}

/**
 * The disc's radius is half its side, which makes it round; change them together. `flex: 1` on the
 * name pushes the right-hand text to the edge.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: colors.neutral40,
  },
  disc: {
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.neutral40,
  },
  activeDisc: { backgroundColor: colors.secondaryA80 },
  number: { ...textStyles.bodyMediumBold, color: colors.white },
  name: { flex: 1 },
  regular: { ...textStyles.bodyMedium, color: colors.primaryBlack },
  bold: { ...textStyles.bodyMediumBold, color: colors.primaryBlack },
})
