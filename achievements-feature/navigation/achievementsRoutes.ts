import type { RoutineLog, SessionLog } from '@qv/device-records/routines/RoutineLog'
import type { TreatmentLog } from '@qv/device-records/treatments/TreatmentLog'
import type { DeviceSubType, DeviceType } from '@qv/qde-engine/protocol/enumerations'
import type { Award, AwardCategory, AwardGroup } from '../records/Award'

/** The kind of device whose achievements are shown. */
type DeviceKind = { deviceType: DeviceType; deviceSubType: DeviceSubType }

/** The screens of the achievements, with what each is opened with. */
export type AchievementsRoutes = {
  /** Opens with the use of the device, unless the awards are asked for. */
  SUMMARY: DeviceKind & { first?: 'awards' }
  AWARD_SUMMARY: DeviceKind & { awardCategories: AwardCategory[] }
  ACTIVE_CHALLENGE_MANAGEMENT: DeviceKind
  AWARD_GROUP: DeviceKind & { awardGroup: AwardGroup }
  AWARD_DETAILS: { award: Award }
  DAY_OVERVIEW: DeviceKind & { date: string; minDate: string; maxDate: string }
  TREATMENT_SUMMARY: { treatmentLog: TreatmentLog }
  ROUTINE_SUMMARY: { deviceSubType: DeviceSubType; date: string; routineLog: RoutineLog }
  OFFLINE_SESSIONS_SUMMARY: {
    deviceSubType: DeviceSubType
    date: string
    sessionLogs: SessionLog[]
  }
  ACTIVE_CHALLENGE_EDIT: DeviceKind
}
