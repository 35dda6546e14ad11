import type { Device } from '@qv/device-management-feature'
import type { Routine } from '@qv/device-management-feature/routines/Routine'
import { useRunRoutine } from '@qv/device-management-feature/routines/run/useRunRoutine'
import { ChoiceRow } from './ChoiceRow'

type Props = { device: Device; routine: Routine; onError: (message?: string) => void }

/** The app's own screens for a body device and a routine */
export function RoutineScreens({ device, routine, onError }: Props) {
  const run = useRunRoutine('RoutineScreens')
  return (
    <ChoiceRow
      label="Screens"
      choices={[{ label: 'Run', run: () => run(device, routine) }]}
      onError={onError}
    />
  )
}
