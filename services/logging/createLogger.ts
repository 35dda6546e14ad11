/*
 * Builds a logger that spreads one call over the console, a monitoring sink, analytics and crash
 * reports. Contexts are first copied with their errors reduced, and for console lines and error
 * reports personal fields are left out as well. Each outside service is called in its own
 * `quietly`, so one that fails stops neither the others nor the caller. The loggers keep no state
 * and differ only in the sink they are given.
 */
import { analytics } from '@qv/platform/analytics'
import { crashReports } from '@qv/platform/crashReports'
import { describeError, describeErrorsIn } from './describeError'
import { type Level, writeLine } from './writeLine'

export type Params = Record<string, unknown>

type ErrorReport = {
  message: string
  component: string
  stack: string
  parsedContext: Params | undefined
  nowDate: Date
}

/** The monitoring service behind a logger. */
export type RumSink = {
  reportError(report: ErrorReport): void
  event(name: string, workflowName: string | undefined, params: Params, at: Date): void
  screen(name: string, screenClass: string | undefined, params: Params, at: Date): void
}

const noMessage = 'No Message different Error type'
const noStack = 'No stack different Error type'

/** Logging never fails its caller. */
function quietly(report: () => unknown) {
  // The try catches what `report` throws at once, the `catch` on the promise what fails later.
  try {
    Promise.resolve(report()).catch(() => {})
  } catch {}
}

/**
 * 'Not saved' caused by 'Full' reads 'Not saved (Full)'. A cause with the same words is not
 * repeated.
 */
const withCause = ({ message, cause }: ReturnType<typeof describeError>) =>
  cause && cause !== message ? `${message} (${cause})` : message

/** The error without the request that an HTTP error carries. */
export function recordCrash(error: unknown) {
  // With nothing thrown there is no crash to record.
  if (error === undefined || error === null) return
  const described = describeError(error)
  const { name = 'Error', stack } = described
  // A fresh error leaves behind any other fields of the original. `stack` is assigned even when
  // undefined, since the new error's own stack would point here.
  const bare = Object.assign(new Error(withCause(described)), { name, stack })
  quietly(() => crashReports.recordError(bare))
}

/** Under these names a context says whom it is about, which analytics may know and no log needs. */
const personal = ['userId', 'user_id', 'userIdShaHash', 'sapId', 'sapid', 'accountNumber', 'email']

const forLog = (context: Params) => describeErrorsIn(context, personal)

function write(level: Level, message: string, context?: Params) {
  if (context) writeLine(level, `${message}\nAdditional Context:`, forLog(context))
  else writeLine(level, message)
}

export function createLogger(rum: RumSink) {
  function report(
    name: string,
    component: string | undefined,
    params: Params | undefined,
    workflowName: string | undefined,
  ) {
    const at = new Date()
    // The caller's parameters come last and win over `component` and `date`. Missing parameters
    // spread to nothing.
    const all = { component: component ?? '', date: at.toISOString(), ...describeErrorsIn(params) }
    quietly(() => rum.event(name, workflowName, all, at))
    quietly(() => analytics.logEvent(name, all))
  }

  return {
    debug: (message: string, context?: Params) => write('debug', message, context),
    info: (message: string, context?: Params) => write('info', message, context),
    warn: (message: string, context?: Params) => write('warn', message, context),

    /** `component` is the name of the calling source file, such as "AuthStore". */
    error(message: string, component: string, error: unknown, context?: Params) {
      const nowDate = new Date()
      const described = describeError(error)
      // Only an object supplies its own text. A thrown string gives the fixed text here, while
      // `recordCrash` still reports its words.
      const errorText = (typeof error === 'object' && withCause(described)) || noMessage
      const safeContext = context && forLog(context)
      // `error` is set after the spread, so a context field of that name can't hide the real
      // error.
      if (safeContext) write('error', message, { ...safeContext, error: errorText })
      else writeLine('error', message, errorText)
      // The JSON round trip detaches the report from the context. It throws on a context that
      // refers to itself, so it must stay inside `quietly`.
      quietly(() =>
        rum.reportError({
          message,
          component,
          stack: described.stack ?? noStack,
          parsedContext: safeContext && JSON.parse(JSON.stringify(safeContext)),
          nowDate,
        }),
      )
      recordCrash(error)
    },

    event: (name: string, component?: string, params?: Params, workflowName?: string) =>
      report(name, component, params, workflowName),

    // The same as `event`, with the workflow name moved to second place.
    eventByType: (name: string, workflowName?: string, component?: string, params?: Params) =>
      report(name, component, params, workflowName),

    logScreen(screenName: string, screenClass?: string, params?: Params) {
      // Analytics gets just the name and class; the parameters go to monitoring alone.
      quietly(() => rum.screen(screenName, screenClass, describeErrorsIn(params ?? {}), new Date()))
      quietly(() => analytics.logScreenView({ screen_name: screenName, screen_class: screenClass }))
    },
  }
}
