import { network } from '@qv/platform/network'
import { Logger } from '@qv/services/logging/Logger'
import { withReason } from './withReason'

/** For answers that people only miss, so that somebody hears why. Without a network there is nothing to tell. */
export function reportRefusal(message: string, component: string, error: unknown) {
  if (network.online) Logger.error(message, component, withReason(error))
}
