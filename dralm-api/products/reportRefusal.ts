import { network } from '@qv/platform/network'
import { Logger } from '@qv/services/logging/Logger'
import { withReason } from './withReason'

/**
 * Tells the log why the service has refused a question, since people only see that something is missing.
 * Without a network there is nothing to tell.
 */
export function reportRefusal(
  message: string,
  component: string,
  error: unknown,
  context?: Record<string, unknown>,
) {
  if (network.online) Logger.error(message, component, withReason(error), context)
}
