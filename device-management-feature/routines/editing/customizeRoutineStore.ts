import { forgetWithPerson } from '@qv/services/signIn/session'
import { create } from 'zustand'
import type { RoutineRoutes } from '../routineRoutes'

type Sound = { id?: string; title?: string }
type CustomizeRoutineStore = {
  /** What the stack is opened with: a routine and a device */
  initialParams: object
  setInitialParams: (params: RoutineRoutes['CORVESSA_CUSTOMIZE_ROUTINE']) => void
  /** Chosen in the list of sounds, and waiting for the page of the routine */
  corvessaSound: Sound
  setCorvessaSound: (id?: string, title?: string) => void
}

export const useCorvessaCustomizeRoutineStore = create<CustomizeRoutineStore>()(set => ({
  initialParams: {},
  setInitialParams: initialParams => set({ initialParams }),
  corvessaSound: { id: '', title: '' },
  setCorvessaSound: (id, title) => set({ corvessaSound: { id, title } }),
}))

forgetWithPerson(() => {
  const store = useCorvessaCustomizeRoutineStore
  store.setState(store.getInitialState(), true)
})
