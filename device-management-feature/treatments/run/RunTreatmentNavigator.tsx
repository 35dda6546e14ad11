import { ModalStack } from '../../navigation/ModalStack'
import { useRunTreatmentRouteStore } from '../../routeStores'
import type { RunTreatmentRoutes } from './runTreatmentRoutes'
import { runTreatmentScreens } from './runTreatmentScreens'

/** The others are opened with all that they need. */
const openers: readonly (keyof RunTreatmentRoutes)[] = [
  'KEXI_SCORE_ONBOARDING',
  'TREATMENT_DEVICE_SELECT',
  'TREATMENT_RUN',
]

/** Runs the treatment that `useRunTreatmentRouteStore` names, from the screen that it names. */
export function RunTreatmentNavigator() {
  const { initialRoute, initialParams } = useRunTreatmentRouteStore()
  return (
    <ModalStack
      screens={runTreatmentScreens}
      first={initialRoute}
      paramsOf={name =>
        openers.includes(name)
          ? { ...initialParams, isInitialRoute: name === initialRoute }
          : undefined
      }
      canOpen={initialRoute === 'KEXI_SCORE_ONBOARDING' || 'treatment' in initialParams}
    />
  )
}
