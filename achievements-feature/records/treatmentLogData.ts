import {
  DEFAULT_ACCENT_TREATMENT_ID,
  DEFAULT_TREATMENT_ID,
} from '@qv/device-records/treatments/defaultTreatmentIds'
import { isAccentHead } from '@qv/device-records/treatments/isAccentHead'
import type { TreatmentLog } from '@qv/device-records/treatments/TreatmentLog'

/** One run of a facial treatment as the service writes it. */
export type TreatmentLogData = {
  treatment_uuid?: string
  name?: string
  /** ISO date and time */
  date: string
  head_id?: string
  programmed_treatment_duration_seconds: number
  zones?: {
    area_bit_field: number
    duration: number
    movement_alert_count: number
    pressure_alert_count: number
  }[]
  has_kexi_score?: boolean
  kexi_score?: number
  kexi_score_message?: string
}

/** By the id of a treatment, in upper case. */
export type ByTreatment<Value> = { [treatmentId in string]?: Value }

/** The areas of the default treatments, zone by zone. Older devices log others. */
const areasOfDefaults: ByTreatment<number[]> = {
  [DEFAULT_TREATMENT_ID.toUpperCase()]: [15, 86032, 66846720, 172064],
  [DEFAULT_ACCENT_TREATMENT_ID.toUpperCase()]: [1344, 2688],
}

/** `undefined` for a log without zones. The tables hold what is known of the treatments. */
export function mapTreatmentLogDataToTreatmentLog(
  data: TreatmentLogData | undefined,
  defaultNames: ByTreatment<string> = {},
  names: ByTreatment<string> = {},
  zoneDurations: ByTreatment<number[]> = {},
): TreatmentLog | undefined {
  if (!data?.zones) return undefined
  const key = data.treatment_uuid?.toUpperCase() ?? ''
  return {
    id: data.treatment_uuid,
    name: defaultNames[key] || data.name || names[key] || '',
    date: Date.parse(data.date),
    isAccent: isAccentHead(data.head_id),
    programmedDuration: data.programmed_treatment_duration_seconds,
    zones: data.zones.map((zone, index) => ({
      areaBitField: areasOfDefaults[key]?.[index] ?? zone.area_bit_field,
      duration: zone.duration,
      movementAlertCount: zone.movement_alert_count,
      pressureAlertCount: zone.pressure_alert_count,
      programmedDuration: zoneDurations[key]?.[index],
    })),
    hasKexiScore: data.has_kexi_score ?? false,
    kexiScore: data.kexi_score,
    kexiScoreMessage: data.kexi_score_message,
  }
}
