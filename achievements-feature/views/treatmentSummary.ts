import type { TreatmentLog, TreatmentLogZone } from '@qv/device-records/treatments/TreatmentLog'
import type { ImageOverlayType } from '@qv/mobile-ui/imageOverlay/ImageOverlay'
import { colors } from '@qv/mobile-ui/tokens/colors'

/** The pictures of a part of the face, to be tinted and laid over the whole one. */
export type FacePart = { type: number; alertPicture?: string; statePicture?: string }

type ZoneState = 'complete' | 'partial' | 'missed'

const stateColors = {
  complete: colors.neutral40,
  partial: colors.glisanePrimaryA,
  missed: colors.secondaryA80,
} satisfies Record<ZoneState, string>

const sum = (zones: TreatmentLogZone[], of: (zone: TreatmentLogZone) => number) =>
  zones.reduce((total, zone) => total + of(zone), 0)

/** What came of each zone of a treatment. One that was followed by the next is complete. */
export function zoneStates({
  zones,
  programmedDuration,
}: Pick<TreatmentLog, 'zones' | 'programmedDuration'>): ZoneState[] {
  const isWhole = sum(zones, it => it.duration) >= programmedDuration
  return zones.map(({ duration, programmedDuration: planned = 0 }, index) => {
    const next = zones[index + 1]
    const isLeft = next ? next.duration > 0 : isWhole
    if (isLeft || (planned > 0 && duration >= planned)) return 'complete'
    return duration > 0 ? 'partial' : 'missed'
  })
}

const parts = Array.from({ length: 32 }, (_, number) => number)

/** The numbers of the parts of the face that a zone covers */
const partsOf = ({ areaBitField }: TreatmentLogZone) =>
  parts.filter(number => (areaBitField >>> number) & 1)

export const summaryFigures = ({ zones }: Pick<TreatmentLog, 'zones'>) => ({
  /** Seconds */
  duration: sum(zones, it => it.duration),
  zones: zones.length,
  pressureAlerts: sum(zones, it => it.pressureAlertCount),
  movementAlerts: sum(zones, it => it.movementAlertCount),
})

/**
 * The layers of the three maps, each part of the face at most once. What came last of a part counts
 * for its state; an alert in any zone stays.
 */
export function faceMaps(
  log: Pick<TreatmentLog, 'zones' | 'programmedDuration'>,
  face: FacePart[],
) {
  const states = zoneStates(log)
  const layers = (
    of: (part: FacePart) => string | undefined,
    tintOf: (zone: TreatmentLogZone, index: number) => string | undefined,
  ) =>
    parts.flatMap((number): ImageOverlayType[] => {
      const part = face.find(it => it.type === number)
      const imageUrl = part && of(part)
      const imageTint = log.zones
        .map((zone, index) => (partsOf(zone).includes(number) ? tintOf(zone, index) : undefined))
        .findLast(tint => tint !== undefined)
      return imageUrl && imageTint ? [{ imageUrl, imageTint }] : []
    })
  const alertTint = (count: number) => (count > 0 ? colors.accentA50 : undefined)
  return {
    states: layers(
      it => it.statePicture,
      (_, index) => states[index] && stateColors[states[index]],
    ),
    pressure: layers(
      it => it.alertPicture,
      it => alertTint(it.pressureAlertCount),
    ),
    movement: layers(
      it => it.alertPicture,
      it => alertTint(it.movementAlertCount),
    ),
  }
}
