import { builtInTreatmentIds } from '@qv/platform/deviceEngine/builtInTreatmentIds'

/** Every facial device has these two from the factory, and the services know them by the same ids. */
export const DEFAULT_TREATMENT_ID = builtInTreatmentIds.default
export const DEFAULT_ACCENT_TREATMENT_ID = builtInTreatmentIds.accent
