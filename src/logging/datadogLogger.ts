import { datadogRum } from '@qv/platform/rum'
import { createLogger, type RumSink } from './createLogger'

const datadogSink: RumSink = {
  reportError: ({ message, component, stack, parsedContext, nowDate }) =>
    datadogRum.addError(message, component, stack, parsedContext, nowDate.getTime()),
  event: (name, workflowName = 'custom', params, at) =>
    datadogRum.addAction(workflowName, name, params, at.getTime()),
  screen: (name, screenClass = 'Unknown', params, at) =>
    datadogRum.startView(name, screenClass, params, at.getTime()),
}

/**
 * The log of the parts that still report to the older monitoring service, which the app no longer
 * starts: their lines, analytics and crash reports arrive, their monitoring reports do not.
 */
export const Logger = createLogger(datadogSink)
