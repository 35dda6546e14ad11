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

type Props = { device: Device; routine: Routine; onError: (message?: string) => void }

/** The app's own screens for a body device and a routine */
export function RoutineScreens({ device, routine, onError }: Props) {
  const navigation = useNavigation()
  const run = useRunRoutine('RoutineScreens')

  function open(
    first: 'CORVESSA_ROUTINE_MANAGEMENT' | 'CORVESSA_ROUTINE_DETAILS' | 'KEXI_SCORE_DETAILS',
  ) {
    const { setInitialRoute, setInitialParams } = useDeviceManagementRouteStore.getState()
    setInitialRoute(first)
    setInitialParams({ device, routine, fromLumbra: false })
    navigation.navigate('DEVICE_MANAGEMENT_STACK')
  }

  function openSample() {
    const { setInitialRoute, setInitialParams } = useRunRoutineRouteStore.getState()
    setInitialRoute('SAMPLE_ROUTINE')
    setInitialParams({ device })
    navigation.navigate('RUN_ROUTINE_STACK')
  }

  function introduce() {
    useCorvessaOnboardingRouteStore.getState().setInitialParams({ device })
    navigation.navigate('CORVESSA_ONBOARDING_STACK')
  }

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
