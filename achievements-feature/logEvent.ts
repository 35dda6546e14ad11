import type { Params } from '@qv/services/logging/createLogger'
import { Logger } from '@qv/services/logging/Logger'
import { getAccountNumber } from '@qv/services/signIn/accountNumber'

const workflowName = 'achievements-feature-custom-event'

/** Tells the analytics what the signed-in person does on the screen `component`. */
export function logEvent(name: string, component: string, params: Params = {}) {
  getAccountNumber()
    .then(userId => Logger.event(name, component, { userId, ...params }, workflowName))
    .catch(() => {})
}
