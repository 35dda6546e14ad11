import type { Device } from '../devices/Device'

/** The screens around a person's devices, with what each is opened with. */
export type DeviceRoutes = {
  MY_DEVICES: object | undefined
  DEVICE_OVERVIEW: { device: Device }
  DEVICE_SETTINGS: { device: Device }
  DEVICE_RENAME: { device: Device }
  KEXI_SCORE_DETAILS: object | undefined
  TREATMENT_SUMMARY: object | undefined
  TREATMENT_MANAGEMENT: object | undefined
  TREATMENT_DETAILS: object | undefined
  CORVESSA_ROUTINE_MANAGEMENT: object | undefined
  CORVESSA_ROUTINE_FULL_LIBRARY: object | undefined
  CORVESSA_ROUTINE_TYPE_INFO: object | undefined
  CORVESSA_ROUTINE_DETAILS: object | undefined
  CORVESSA_SOUND_SELECTION: object | undefined
  CORVESSA_CUSTOMIZE_ROUTINE: object | undefined
  KEXI_SCORE_INFO: object | undefined
}
