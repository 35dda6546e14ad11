/*
 * Maps the route names of the routine screens to functions that load them. A screen's module is
 * imported only when its load function is called, so the table can be used without pulling in the
 * screens themselves.
 */
import type { ScreenTable } from '@qv/mobile-ui/page/stackScreens'
import type { RoutineRoutes } from './routineRoutes'

/** A swipe from the edge does not go back. */
const held = { gestureEnabled: false }

/**
 * The two screens from the editing folder are the ones that are held.
 */
export const routineScreens: ScreenTable<RoutineRoutes> = {
  CORVESSA_ROUTINE_MANAGEMENT: {
    // The screens are named exports, so each function picks its component out of the imported
    // module.
    load: async () =>
      (await import('./library/CorvessaRoutineManagementScreen')).CorvessaRoutineManagementScreen,
  },
  CORVESSA_ROUTINE_FULL_LIBRARY: {
    load: async () =>
      (await import('./library/CorvessaRoutineFullLibraryScreen')).CorvessaRoutineFullLibraryScreen,
  },
  CORVESSA_ROUTINE_TYPE_INFO: {
    load: async () =>
      (await import('./library/CorvessaRoutineTypeInfoScreen')).CorvessaRoutineTypeInfoScreen,
  },
  CORVESSA_ROUTINE_DETAILS: {
    load: async () =>
      (await import('./details/CorvessaRoutineDetailsScreen')).CorvessaRoutineDetailsScreen,
  },
  CORVESSA_SOUND_SELECTION: {
    options: held,
    load: async () =>
      (await import('./editing/CorvessaSoundSelectionScreen')).CorvessaSoundSelectionScreen,
  },
  CORVESSA_CUSTOMIZE_ROUTINE: {
    options: held,
    load: async () =>
      (await import('./editing/CorvessaCustomizeRoutineScreen')).CorvessaCustomizeRoutineScreen,
  },
}
