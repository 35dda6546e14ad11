/*
 * Creates the navigation stores of the device stacks, one for each stack name. Stacks with several
 * routes get a store typed by a route table and name one route of it; stacks with a single set of
 * params get a params store instead. The route tables are imported as types alone, so loading this
 * module pulls in none of the screens behind them.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { createParamsStore, createRouteStore } from '@qv/services/navigation/createRouteStore'
import type { FirmwareRoutes } from './firmware/firmwareRoutes'
import type { HelpRoutes } from './help/helpRoutes'
import type { DeviceRoutes } from './navigation/deviceRoutes'
import type { RunRoutineRoutes } from './routines/run/runRoutineRoutes'
import type { EditingRoutes } from './treatments/editing/editingRoutes'
import type { PresetRoutes } from './treatments/presets/presetRoutes'
import type { RunTreatmentRoutes } from './treatments/run/runTreatmentRoutes'

export const useDeviceManagementRouteStore = createRouteStore<DeviceRoutes>(
  'DEVICE_MANAGEMENT_STACK',
  'MY_DEVICES',
)
export const useDeviceUpdateRouteStore = createRouteStore<FirmwareRoutes>(
  'DEVICE_UPDATE_STACK',
  'DEVICE_UPDATE',
)
/**
 * `Pick` narrows the table to two routes, so naming another one here, such as a result page, fails
 * to compile.
 */
export const useRunTreatmentRouteStore = createRouteStore<
  Pick<RunTreatmentRoutes, 'TREATMENT_RUN' | 'KEXI_SCORE_ONBOARDING'>
>('RUN_TREATMENT_STACK', 'TREATMENT_RUN')
export const useRunRoutineRouteStore = createRouteStore<
  Pick<RunRoutineRoutes, 'ROUTINE_RUN' | 'SAMPLE_ROUTINE'>
>('RUN_ROUTINE_STACK', 'ROUTINE_RUN')
export const useUpdateDeviceTreatmentsRouteStore = createRouteStore<
  Pick<PresetRoutes, 'DEVICE_PRESETS_MANAGEMENT' | 'DEVICE_TREATMENT_COLOR_SELECT'>
>('UPDATE_DEVICE_TREATMENTS_STACK', 'DEVICE_PRESETS_MANAGEMENT')

/**
 * Typed by the params of one route, not by a table, which is why no route name is passed.
 */
export const useHelpRouteStore = createParamsStore<HelpRoutes['HELP']>('HELP_STACK')
export const useCreateEditTreatmentRouteStore = createParamsStore<EditingRoutes['TREATMENT_EDIT']>(
  'CREATE_EDIT_TREATMENT_STACK',
)

/**
 * The stacks below share this shape: each needs to know its device and nothing else.
 */
type AboutDevice = { device: Device }
export const useDeviceTroubleshootingRouteStore = createParamsStore<AboutDevice>(
  'DEVICE_TROUBLESHOOTING_STACK',
)
export const useCorvessaOnboardingRouteStore = createParamsStore<AboutDevice>(
  'CORVESSA_ONBOARDING_STACK',
)
export const useCorvessaSetGoalsRouteStore = createParamsStore<AboutDevice>(
  'CORVESSA_SET_GOALS_STACK',
)
export const useCorvessaLumbraRouteStore = createParamsStore<AboutDevice>('CORVESSA_LUMBRA_STACK')
