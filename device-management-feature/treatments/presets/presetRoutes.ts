import type { Device } from '@qv/device-records/devices/Device'
import type { GlisaneTreatment } from '@qv/device-records/treatments/GlisaneTreatment'
import type { DeviceRoutes } from '../../navigation/deviceRoutes'
import type { TreatmentDeviceSelectParams } from '../deviceSelect/treatmentDeviceSelect'

/** The treatments that a facial device keeps, and what is put on it or taken off */
export type PresetRoutes = {
  DEVICE_PRESETS_MANAGEMENT: {
    device: Device
    /** Shown in slot 1 */
    defaultTreatment?: GlisaneTreatment
    /** In slot order; without it the phone's own record of the slots counts. */
    currentConfigurableTreatments?: GlisaneTreatment[]
    treatmentToAdd?: GlisaneTreatment
    /** A number sign and six hex digits */
    treatmentToAddColor?: string
    treatmentToRemove?: GlisaneTreatment
    isInitialRoute?: boolean
  }
  DEVICE_TREATMENT_COLOR_SELECT: {
    device: Device
    treatment: GlisaneTreatment
    isInitialRoute?: boolean
  }
  TREATMENT_MANAGEMENT: DeviceRoutes['TREATMENT_MANAGEMENT']
  TREATMENT_DETAILS: DeviceRoutes['TREATMENT_DETAILS']
  TREATMENT_DEVICE_SELECT: TreatmentDeviceSelectParams
}
