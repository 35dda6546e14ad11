import type { Device } from '@qv/device-records/devices/Device'
import type { GlisaneTreatment } from '@qv/device-records/treatments/GlisaneTreatment'
import type { EarnedAwardParams, TreatmentCompleteParams } from '../../results/resultRoutes'
import type { KexiScoreInfoParams } from '../../scores/KexiScoreInfoType'
import type { TreatmentDeviceSelectParams } from '../deviceSelect/treatmentDeviceSelect'

/** From the choice of a treatment to what it was worth */
export type RunTreatmentRoutes = {
  /** Without a treatment, only to read */
  KEXI_SCORE_ONBOARDING: {
    device?: Device
    treatment?: GlisaneTreatment
    /** Where its button leads */
    initialRoute?: 'TREATMENT_RUN' | 'TREATMENT_DEVICE_SELECT'
  }
  TREATMENT_DEVICE_SELECT: TreatmentDeviceSelectParams
  TREATMENT_RUN: {
    device: Device
    treatment: GlisaneTreatment
    /** The device already runs the treatment: its owner has started it there. */
    isLumbra?: boolean
    isInitialRoute?: boolean
  }
  EARNED_AWARD: EarnedAwardParams
  TREATMENT_COMPLETE: TreatmentCompleteParams
  KEXI_SCORE_INFO: KexiScoreInfoParams
}
