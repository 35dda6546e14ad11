/*
 * Puts the page of the routine and the page of its sounds into one modal stack, and opens it with
 * the routine and device that the customize store holds.
 */
import { stackScreens } from '@qv/mobile-ui/page/stackScreens'
import { hasDevice } from '../../navigation/hasDevice'
import { ModalStack } from '../../navigation/ModalStack'
import { routineScreens } from '../routineScreens'
import { useCorvessaCustomizeRoutineStore } from './customizeRoutineStore'

const { CORVESSA_CUSTOMIZE_ROUTINE, CORVESSA_SOUND_SELECTION } = routineScreens
const screens = stackScreens({ CORVESSA_CUSTOMIZE_ROUTINE, CORVESSA_SOUND_SELECTION })

/** Changes the routine that `useCorvessaCustomizeRoutineStore` names, or makes one out of it. */
export function CustomizeRoutineNavigator() {
  // Set in the store beforehand; `hasDevice` decides from these same params whether the stack can
  // open.
  const initialParams = useCorvessaCustomizeRoutineStore(s => s.initialParams)
  return (
    <ModalStack
      screens={screens}
      paramsOf={name => (name === 'CORVESSA_CUSTOMIZE_ROUTINE' ? { ...initialParams } : undefined)}
      canOpen={hasDevice(initialParams)}
    />
  )
}
