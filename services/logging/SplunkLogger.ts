/*
 * Turns errors, events, screens and start steps into spans of `splunkRum` that are started, filled
 * and ended within one call. `SplunkLogger` is called directly, so it reduces errors in its
 * details and catches failures itself. `splunkSink` is driven by `createLogger`, which takes care
 * of both.
 */
import { splunkRum } from '@qv/platform/rum'
import { type Params, type RumSink, recordCrash } from './createLogger'
import { describeErrorsIn } from './describeError'

/** OpenTelemetry's status of a span that ended in an error. */
const errorStatus = 2

/**
 * The null check is needed because `typeof null` is 'object' as well. Lists count too.
 */
const isRecordOrList = (value: unknown) => typeof value === 'object' && value !== null

/** The last member decides whether the record stays as it is or has its `params` lifted out. */
function spanAttributes(record: Params): Params {
  // `{ message: 'm', params: { a: 1 } }` ends in an object and becomes `{ message: 'm', a: 1 }`.
  // With `params` first the last value is 'm', so the record stays nested. An empty record has no
  // last value and is returned as it is.
  if (!isRecordOrList(Object.values(record).at(-1))) return record
  const { params, ...rest } = record
  return { ...rest, ...(params as Params | undefined) }
}

function errorAttributes(details: Params): Params {
  const { status_unreachable, status_connected, message, isFatal } = details
  const network = (details.network_details ?? {}) as Params
  const { ipAddress, subnet, isConnectionExpensive } = network
  const known = ipAddress || subnet || isConnectionExpensive
  // The network form needs both flags and at least one detail that is set; otherwise the details
  // go out unchanged. In the network form, fields not listed below are dropped.
  if (!status_unreachable || !status_connected || !known) return details
  return {
    message,
    network_unreachable: status_unreachable,
    network_connected: status_connected,
    network_ipAddress: ipAddress,
    network_subnet: subnet,
    network_isConnectionExpensive: isConnectionExpensive,
    isFatal,
  }
}

function orCrashReport(report: () => void) {
  try {
    report()
  } catch (error) {
    // A failure of monitoring goes to the crash reports instead of the caller.
    recordCrash(error)
  }
}

export const SplunkLogger = {
  startTrackingViews(navigatorReference: { current: unknown }) {
    orCrashReport(() => splunkRum.startNavigationTracking(navigatorReference.current))
  },

  reportError(details?: Params) {
    const safe = describeErrorsIn(details ?? {})
    orCrashReport(() => {
      const { message } = safe
      // Thrown inside the wrapper on purpose: a report without a message ends as a crash report,
      // not as an exception in the caller.
      if (typeof message !== 'string') throw new Error('An error report needs a message')
      const span = splunkRum.startSpan(message, message, { 'workflow.name': 'ERROR' })
      span.setAttributes(errorAttributes(safe))
      span.setStatus({ code: errorStatus })
      span.end()
    })
  },

  logCustomEvent(name: string, params?: Params) {
    orCrashReport(() => {
      const span = splunkRum.startSpan(name, name, { 'workflow.name': name })
      span.setAttributes(spanAttributes(describeErrorsIn(params ?? {})))
      span.end()
    })
  },
}

/**
 * Nothing is caught here, because `createLogger` wraps its calls to a sink in `quietly`.
 */
export const splunkSink: RumSink = {
  reportError: report => splunkRum.reportError(report),

  event(name, workflowName = 'custom', params, at) {
    const span = splunkRum.startSpan(name, name, { 'workflow.name': workflowName })
    span.addEvent(name, at.getTime())
    // `params` come last, so a parameter called `event` or `eventType` replaces the value set
    // here.
    span.setAttributes({ eventType: workflowName, event: name, ...params })
    span.end()
  },

  screen(name, screenClass = 'Unknown', params, at) {
    const span = splunkRum.startSpan(name, name, { 'workflow.name': name })
    span.addEvent(name, at.getTime())
    // The date is added here because `logScreen` passes none, while events already carry theirs in
    // `params`.
    span.setAttributes({ event: name, type: screenClass, date: at.toISOString(), ...params })
    span.end()
  },
}
