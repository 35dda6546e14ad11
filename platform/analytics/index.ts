import { record } from '../bench/hub'
import type { Analytics } from './contract'

export type { Analytics, Params } from './contract'

/** Stands in for the analytics SDK, which needs its account and a native build. */
export const analytics: Analytics = {
  apps: () => [],
  logEvent: async (name, params) => record('analytics', 'logEvent', name, params),
  logScreenView: async params => record('analytics', 'logScreenView', params),
  logLogin: async method => record('analytics', 'logLogin', method),
  setUserId: async id => record('analytics', 'setUserId', id),
  setUserProperties: async properties => record('analytics', 'setUserProperties', properties),
}
