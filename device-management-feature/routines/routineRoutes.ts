import type { Device } from '@qv/device-records/devices/Device'
import type { DeviceColors } from '@qv/device-records/palette/deviceColors'
import type { CorvessaRoutineType } from '@qv/device-records/routines/CorvessaRoutineType'
import type { Routine } from '@qv/device-records/routines/Routine'

type LibraryParams = {
  device: Device
  /** The page lies over a session that was started on the device. */
  fromLumbra?: boolean
}

/** The screens around a body device's routines, which several stacks have */
export type RoutineRoutes = {
  CORVESSA_ROUTINE_MANAGEMENT: LibraryParams
  CORVESSA_ROUTINE_FULL_LIBRARY: LibraryParams
  CORVESSA_ROUTINE_TYPE_INFO: { deviceColors: DeviceColors; routineType: CorvessaRoutineType }
  CORVESSA_ROUTINE_DETAILS: LibraryParams & { routine: Routine }
  /** The sound that the routine has so far */
  CORVESSA_SOUND_SELECTION: { soundID?: string } | undefined
  CORVESSA_CUSTOMIZE_ROUTINE: { device: Device; routine: Routine }
}
