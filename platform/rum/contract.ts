/**
 * Describes two monitoring services by the calls that the app makes. With the first, `startSpan`
 * opens a span, which gathers attributes and a status until it is ended. The second is told of
 * views and actions by separate calls for start and stop, each with its time.
 */
export type Attributes = Record<string, unknown>

export type Span = {
  addEvent(name: string, timeMs: number): void
  setAttributes(attributes: Attributes): void
  setStatus(status: { code: number }): void
  /**
   * The bench writes a span down only at this call, so one that is never ended leaves no record.
   */
  end(): void
}

export type SplunkSettings = {
  realm: string
  /**
   * The bench takes it out before it writes the settings down.
   */
  rumAccessToken: string
  applicationName: string
  globalAttributes: Attributes
  deploymentEnvironment: string
}

/** The monitoring service that the app starts. Calls before the start are harmless. */
export type SplunkRum = {
  start(settings: SplunkSettings): Promise<void>
  setGlobalAttributes(attributes: Attributes): void
  reportError(report: Attributes): void
  startNavigationTracking(container: unknown): void
  startSpan(tracerName: string, spanName: string, attributes: Attributes): Span
}

/** The older monitoring service. The app never starts it, so its calls must be harmless. */
export type DatadogRum = {
  start(settings: Attributes): Promise<void>
  addError(message: string, source: string, stack: string, context: unknown, timeMs: number): void
  addAction(type: string, name: string, context: unknown, timeMs: number): void
  startAction(type: string, name: string, context: unknown, timeMs: number): void
  /**
   * Gets no key, unlike `stopView`, so the call does not name the action that ends.
   */
  stopAction(context: unknown, timeMs: number): void
  startView(key: string, name: string, context: unknown, timeMs: number): void
  stopView(key: string, context: unknown, timeMs: number): void
  log(level: 'debug' | 'info' | 'warn' | 'error', message: string, context: unknown): void
  setUser(user: Attributes): void
  startNavigationTracking(container: unknown): void
  stopNavigationTracking(container: unknown): void
}
