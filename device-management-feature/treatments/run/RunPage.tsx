/*
 * Lays out a treatment in progress: the picture of the active zone, the ring with the time left,
 * the signs for pressure and movement, and the cards of the zones still to come. What changes
 * during a run is read from the store run.view, while zones and texts come in as props. The active
 * zone's index ties them together, as it selects the picture, the duration behind the remaining
 * time and the first card shown.
 */
import type { TreatmentZone } from '@qv/device-records/treatments/GlisaneTreatment'
import { useOrvantaTreatmentStore } from '@qv/device-records/treatments/treatmentStores'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { TreatmentState } from '@qv/qde-engine/protocol/enumerations'
import { Image } from 'expo-image'
import { useRef } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { useStore } from 'zustand'
import { indicatorGap, RunIndicator } from './RunIndicator'
import type { TreatmentRun } from './treatmentRun'
import type { TreatmentRunTexts } from './treatmentRunPage'
import { TreatmentZoneRunCard } from './views/TreatmentZoneRunCard'
import { ZoneRing } from './ZoneRing'

type Props = {
  run: TreatmentRun
  zones: TreatmentZone[]
  texts: TreatmentRunTexts
}

/** The picture of a zone; the one before stays where a zone has none. */
function useZonePicture(zone: TreatmentZone | undefined) {
  // The selector returns the stored object itself, so the page is drawn again for this only when
  // another area is found.
  const area = useOrvantaTreatmentStore(s =>
    s.orvantaTreatmentZoneAreas.find(it => it.type === zone?.areaType),
  )
  // A ref and not state, because the value is set and read within the same render and must not
  // cause another. It is empty until a first area is found, and then there is no picture.
  const last = useRef(area)
  if (area) last.current = area
  return last.current?.runV2ImageUrl
}

export function RunPage({ run, zones, texts }: Props) {
  const { width } = useWindowDimensions()
  // Each value has a selector of its own, so a change of progress alone, which the ring follows,
  // does not draw the whole page again.
  const activeIndex = useStore(run.view, s => s.place.activeZoneIndex)
  const isComplete = useStore(run.view, s => s.place.treatmentState === TreatmentState.Complete)
  const elapsed = useStore(run.view, s => s.place.zoneTimeElapsed)
  // Undefined when the index points past the last zone or there are no zones; the picture and the
  // remaining time below allow for that.
  const active = zones[activeIndex]
  const picture = useZonePicture(active)
  const hasPressureAlert = useStore(run.view, s => s.hasPressureAlert)
  const hasMovementAlert = useStore(run.view, s => s.hasMovementAlert)
  // These are the beginnings of text keys: _imageConnection is added for the picture and _label
  // for the words, so both change together.
  const pressure = hasPressureAlert ? 'pressure_too_hard_v2' : 'pressure_good_v2'
  const movement = hasMovementAlert ? 'movement_too_fast_v2' : 'movement_good_v2'
  // On a width of 400 the ring is 140 and each sign 72. The picture is 350 high and the row below
  // it (140 - 10) * 0.5 + 45 = 110. The ring stands 20 above the row's bottom, so its top reaches
  // 50 into the picture.
  const ring = width * 0.35
  const indicator = width * 0.18
  // With 12 of a zone's 30 seconds elapsed, the ring is given 18; a zone without a duration gives
  // 0. Zones before the active one are dropped from the list, and since the key is the place in
  // the full list, the remaining cards keep theirs. On completion the cards get zones.length as
  // the active zone, an index beyond each of them.
  return (
    <ScrollView style={styles.page}>
      <View style={[styles.picture, { height: (width * 7) / 8 }]}>
        {picture && (
          <Image source={{ uri: picture }} contentFit="cover" style={StyleSheet.absoluteFill} />
        )}
      </View>
      <View style={{ height: (ring - 10) * 0.5 + 45 }}>
        <View style={styles.ring}>
          <ZoneRing
            run={run}
            texts={texts}
            size={ring}
            rest={active?.duration ? Math.abs(elapsed - active.duration) : 0}
          />
        </View>
        <View style={styles.indicators}>
          <RunIndicator
            label="treatment-run-pressure"
            size={indicator}
            isAlarming={hasPressureAlert}
            picture={texts[`${pressure}_imageConnection`]}
            text={texts[`${pressure}_label`]}
          />
          <RunIndicator
            label="treatment-run-movement"
            size={indicator}
            isAlarming={hasMovementAlert}
            picture={texts[`${movement}_imageConnection`]}
            text={texts[`${movement}_label`]}
          />
        </View>
      </View>
      <View style={styles.zones}>
        {zones.map(
          (zone, zoneNumber) =>
            zoneNumber >= activeIndex && (
              <TreatmentZoneRunCard
                // biome-ignore lint/suspicious/noArrayIndexKey: a zone may come twice
                key={zoneNumber}
                treatmentZone={zone}
                zoneNumber={zoneNumber}
                activeZone={isComplete ? zones.length : activeIndex}
              />
            ),
        )}
      </View>
      <SafeArea edges={['bottom']} />
    </ScrollView>
  )
}

/**
 * The ring and the signs are placed absolutely, so they add nothing to the height of their row,
 * which is why the page sets it. The ring's bottom of 20 leaves room for the button that hangs
 * below it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.primaryGray },
  picture: { backgroundColor: colors.white, overflow: 'hidden' },
  ring: { position: 'absolute', left: 24, bottom: 20 },
  indicators: {
    position: 'absolute',
    right: 24,
    bottom: 0,
    flexDirection: 'row',
    gap: indicatorGap,
  },
  zones: { paddingHorizontal: 20 },
})
