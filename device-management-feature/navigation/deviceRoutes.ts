import type { Device } from '../devices/Device'
import type { KexiScoreInfoParams } from '../scores/KexiScoreInfoType'
import type { GlisaneTreatment } from '../treatments/GlisaneTreatment'
import type { TreatmentLog } from '../treatments/TreatmentLog'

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
  KEXI_SCORE_DETAILS: object | undefined
  TREATMENT_SUMMARY: { treatmentLog?: TreatmentLog; kexiScore?: number; kexiScoreMessage?: string }
  TREATMENT_MANAGEMENT: TreatmentPageParams
  TREATMENT_DETAILS: TreatmentPageParams & { treatment: GlisaneTreatment; isReadOnly?: boolean }
  CORVESSA_ROUTINE_MANAGEMENT: object | undefined
  CORVESSA_ROUTINE_FULL_LIBRARY: object | undefined
  CORVESSA_ROUTINE_TYPE_INFO: object | undefined
  CORVESSA_ROUTINE_DETAILS: object | undefined
  CORVESSA_SOUND_SELECTION: object | undefined
  CORVESSA_CUSTOMIZE_ROUTINE: object | undefined
  KEXI_SCORE_INFO: KexiScoreInfoParams
}
