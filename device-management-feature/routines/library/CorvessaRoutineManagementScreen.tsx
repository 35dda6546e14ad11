import type { RouteProp } from '@react-navigation/native'
import { useState } from 'react'
import type { RoutineRoutes } from '../routineRoutes'
import { LibraryPage } from './LibraryPage'
import type { LibraryTab } from './LibraryTabs'
import { RoutineLibrary } from './RoutineLibrary'

type Props = { route: RouteProp<RoutineRoutes, 'CORVESSA_ROUTINE_MANAGEMENT'> }

/** The routines for a body device: what suits the person, and what they have chosen or made. */
export function CorvessaRoutineManagementScreen({ route }: Props) {
  const [tab, setTab] = useState<LibraryTab>('discover')
  return (
    <LibraryPage
      label="routine-library"
      screen="CorvessaRoutineManagementScreen"
      params={route.params}
    >
      {library => <RoutineLibrary tab={tab} onTab={setTab} {...library} />}
    </LibraryPage>
  )
}
