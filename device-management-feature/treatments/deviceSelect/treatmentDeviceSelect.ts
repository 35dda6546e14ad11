/*
 * Defines what choosing a device can lead to, as numbers with a union type of the same name, and
 * the route params that carry that choice.
 */
import type { GlisaneTreatment } from '@qv/device-records/treatments/GlisaneTreatment'

/** What choosing a device does with the treatment */
export const TreatmentDeviceSelectAction = { treatmentRun: 0, treatmentSave: 1 } as const
export type TreatmentDeviceSelectAction =
  (typeof TreatmentDeviceSelectAction)[keyof typeof TreatmentDeviceSelectAction]

export type TreatmentDeviceSelectParams = {
  treatment: GlisaneTreatment
  selectAction: TreatmentDeviceSelectAction
  isInitialRoute?: boolean
}
