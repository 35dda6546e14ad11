/*
 * Joins the general log of `createLogger`, fed with `splunkSink`, with direct functions of
 * `SplunkLogger`, and starts the monitoring service that both report to.
 */
import { splunkRum } from '@qv/platform/rum'
import { createLogger } from './createLogger'
import { describeError } from './describeError'
import { SplunkLogger, splunkSink } from './SplunkLogger'

/** The app's log: the console, monitoring, analytics and crash reports in one. */
export const Logger = {
  ...createLogger(splunkSink),
  startTrackingViews: SplunkLogger.startTrackingViews,
  reportError: SplunkLogger.reportError,
  /** Traces a step of the start. */
  logStartOrStopView: SplunkLogger.logCustomEvent,
}

export async function initSplunkLogger(
  realm: string,
  rumAccessToken: string,
  applicationName: string,
  environment: string,
  buildVersion: string,
  buildType?: string,
) {
  // The promise resolves even when the start fails, so a caller can't tell from it whether
  // monitoring runs. The failure shows only as a console warning.
  try {
    await splunkRum.start({
      realm,
      rumAccessToken,
      applicationName,
      globalAttributes: {
        environment,
        env: environment,
        buildVersion,
        'app.version': buildVersion,
        'app.build.type': buildType,
      },
      deploymentEnvironment: environment,
    })
  } catch (error) {
    console.warn('Splunk failed to initialize due to an error: ', describeError(error))
  }
}
