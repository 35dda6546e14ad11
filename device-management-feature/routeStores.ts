import { createParamsStore, createRouteStore } from '@qv/services/navigation/createRouteStore'
import type { DeviceRoutes } from './navigation/deviceRoutes'

export const useDeviceManagementRouteStore = createRouteStore<keyof DeviceRoutes>('MY_DEVICES')

export const useDeviceUpdateRouteStore = createRouteStore<
  'DEVICE_UPDATE_REQUIRED' | 'DEVICE_UPDATE'
>('DEVICE_UPDATE')

export const useRunTreatmentRouteStore = createRouteStore<
  'TREATMENT_RUN' | 'KEXI_SCORE_ONBOARDING'
>('TREATMENT_RUN')

export const useRunRoutineRouteStore = createRouteStore<'ROUTINE_RUN' | 'SAMPLE_ROUTINE'>(
  'ROUTINE_RUN',
)

export const useUpdateDeviceTreatmentsRouteStore = createRouteStore<
  'DEVICE_PRESETS_MANAGEMENT' | 'DEVICE_TREATMENT_COLOR_SELECT'
>('DEVICE_PRESETS_MANAGEMENT')

export const useHelpRouteStore = createParamsStore()
export const useDeviceTroubleshootingRouteStore = createParamsStore()
export const useCreateEditTreatmentRouteStore = createParamsStore()
export const useCorvessaOnboardingRouteStore = createParamsStore()
export const useCorvessaSetGoalsRouteStore = createParamsStore()
export const useCorvessaLumbraRouteStore = createParamsStore()
