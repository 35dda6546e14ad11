import type { Device } from '@qv/device-records/devices/Device'
import type { GlisaneTreatment } from '@qv/device-records/treatments/GlisaneTreatment'
import type { TreatmentLog } from '@qv/device-records/treatments/TreatmentLog'
import type { RoutineRoutes } from '../routines/routineRoutes'
import type { ScoreRoutes } from '../scores/scoreScreens'

type TreatmentPageParams = {
  device?: Device
  /** A treatment is being chosen for the device's presets. */
  isAdding?: boolean
  /** The page lies over others: without account and cart. */
  isModal?: boolean
  /** The first page of its stack: it has a close button. */
  isInitialRoute?: boolean
}

/** The screens around a person's devices, with what each is opened with. */
export type DeviceRoutes = {
  MY_DEVICES: object | undefined
  DEVICE_OVERVIEW: { device: Device }
  DEVICE_SETTINGS: { device: Device }
  DEVICE_RENAME: { device: Device }
  TREATMENT_SUMMARY: { treatmentLog?: TreatmentLog; kexiScore?: number; kexiScoreMessage?: string }
  TREATMENT_MANAGEMENT: TreatmentPageParams
  TREATMENT_DETAILS: TreatmentPageParams & { treatment: GlisaneTreatment; isReadOnly?: boolean }
} & RoutineRoutes &
  ScoreRoutes
