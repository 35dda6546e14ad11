import type { RouteProp } from '@react-navigation/native'
import { useState } from 'react'
import { useStoredDevice } from '../../devices/useStoredDevice'
import type { RoutineRoutes } from '../routineRoutes'
import { LibraryPage } from './LibraryPage'
import type { LibraryTab } from './LibraryTabs'
import { RoutineLibrary } from './RoutineLibrary'

type Props = { route: RouteProp<RoutineRoutes, 'CORVESSA_ROUTINE_MANAGEMENT'> }

/** The routines for a body device: what suits the person, and what they have chosen or made. */
export function CorvessaRoutineManagementScreen({ route }: Props) {
  const { device: given, fromLumbra = false } = route.params
  const device = useStoredDevice(given)
  const [tab, setTab] = useState<LibraryTab>('discover')
  return (
    <LibraryPage label="routine-library" screen="CorvessaRoutineManagementScreen">
      {texts => (
        <RoutineLibrary
          device={device}
          fromLumbra={fromLumbra}
          tab={tab}
          onTab={setTab}
          texts={texts}
        />
      )}
    </LibraryPage>
  )
}
