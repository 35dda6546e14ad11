/*
 * Offers one row of choices, each opening an app screen or starting a routine for the device and
 * routine given. Most go through a route store's `open` with the navigation object, some through
 * helpers for whole stacks. Nothing is kept here, and failures go to the caller's onError.
 */
import type { Device } from '@qv/device-management-feature'
import {
  useCorvessaOnboardingRouteStore,
  useDeviceManagementRouteStore,
  useRunRoutineRouteStore,
} from '@qv/device-management-feature/routeStores'
import {
  openGoalSetting,
  openQuickStart,
  openRoutineEditor,
} from '@qv/device-management-feature/routines/openRoutineStacks'
import { useRunRoutine } from '@qv/device-management-feature/routines/run/useRunRoutine'
import type { Routine } from '@qv/device-records/routines/Routine'
import { useNavigation } from '@react-navigation/native'
import { ChoiceRow } from './ChoiceRow'

/**
 * This Device is the app's saved record, not the simulated device that the controls work on.
 */
type Props = { device: Device; routine: Routine; onError: (message?: string) => void }

/** The app's own screens for a body device and a routine */
export function RoutineScreens({ device, routine, onError }: Props) {
  const navigation = useNavigation()
  // A hook, so it is called at the top level even if "Run" is never pressed. The function it
  // returns does the work on a press.
  const run = useRunRoutine('RoutineScreens')

  // Covers only the routes of this store that get both the device and the routine. The union type
  // keeps a route with other parameters from slipping in.
  const open = (
    first: 'CORVESSA_ROUTINE_MANAGEMENT' | 'CORVESSA_ROUTINE_DETAILS' | 'KEXI_SCORE_DETAILS',
  ) => useDeviceManagementRouteStore.open(navigation, first, { device, routine })
  // The sample and the onboarding get only the device; the chosen routine plays no part in them.
  const openSample = () => useRunRoutineRouteStore.open(navigation, 'SAMPLE_ROUTINE', { device })
  const introduce = () => useCorvessaOnboardingRouteStore.open(navigation, { device })

  return (
    <ChoiceRow
      label="Screens"
      choices={[
        { label: 'Run', run: () => run(device, routine) },
        { label: 'Library', run: () => open('CORVESSA_ROUTINE_MANAGEMENT') },
        { label: 'Details', run: () => open('CORVESSA_ROUTINE_DETAILS') },
        { label: 'Customise', run: () => openRoutineEditor(navigation, { device, routine }) },
        { label: 'Sample', run: openSample },
        { label: 'Score', run: () => open('KEXI_SCORE_DETAILS') },
        { label: 'Goal', run: () => openGoalSetting(navigation, device) },
        { label: 'Onboarding', run: introduce },
        { label: 'Quick start', run: () => openQuickStart(navigation, device) },
      ]}
      onError={onError}
    />
  )
}
