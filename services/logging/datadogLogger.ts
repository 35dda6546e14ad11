/*
 * Feeds `createLogger` with a sink for `datadogRum`, and starts that service and names the user to
 * it. The user functions share their names with those of identity.ts, and index.ts exports the
 * latter, so the import path decides which monitoring service learns of a person. Failures in
 * starting or naming end as console warnings through `orWarn`.
 */
import { analytics } from '@qv/platform/analytics'
import { datadogRum } from '@qv/platform/rum'
import { createLogger, type Params, type RumSink } from './createLogger'
import { type LoggedUser, orWarn } from './identity'

const datadogSink: RumSink = {
  // The service takes positional arguments and milliseconds, so the report is unpacked in exactly
  // this order.
  reportError: ({ message, component, stack, parsedContext, nowDate }) =>
    datadogRum.addError(message, component, stack, parsedContext, nowDate.getTime()),
  // The workflow name serves as the action's type and comes before the name.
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

/**
 * The promise of `start` is returned to `orWarn`, which can therefore catch a late failure too.
 */
export const initLogger = (
  clientToken: string,
  environment: string,
  applicationId: string,
  trackErrors = true,
) =>
  orWarn('DataDog failed to initialize due to an error: ', () =>
    datadogRum.start({
      clientToken,
      environment,
      applicationId,
      trackInteractions: true,
      trackResources: true,
      trackErrors,
      nativeCrashReportEnabled: true,
      sessionSamplingRate: 100,
    }),
  )

export const setUserDD = (user: LoggedUser & { personId?: string }) =>
  orWarn('DataDog failed to set user session ', async () => {
    datadogRum.setUser(user)
    // Without an id analytics is left alone. A throw in the line above also skips this step, with
    // one warning for both.
    if (user.id) await analytics.setUserId(user.id)
  })

export const setUser = (user: Params) =>
  orWarn('Set user session error: ', async () => {
    datadogRum.setUser(user)
    await analytics.setUserProperties(user)
  })

export const removeUser = () =>
  orWarn('Remove User error: ', async () => {
    datadogRum.setUser({})
    await analytics.setUserId(null)
  })
