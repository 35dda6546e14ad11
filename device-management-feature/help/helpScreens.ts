/*
 * Names the help screen with a loader that imports its module when called.
 */
import { stackScreens } from '@qv/mobile-ui/page/stackScreens'
import type { HelpRoutes } from './helpRoutes'

export const helpScreens = stackScreens<HelpRoutes>({
  HELP: { load: async () => (await import('./HelpScreen')).HelpScreen },
})
