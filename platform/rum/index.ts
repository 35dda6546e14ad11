import { record } from '../bench/hub'
import type { Attributes, DatadogRum, SplunkRum } from './contract'

export type { Attributes, DatadogRum, Span, SplunkRum, SplunkSettings } from './contract'

/** Stands in for the monitoring service's SDK, which needs its account and a native build. */
export const splunkRum: SplunkRum = {
  async start({ rumAccessToken: _secret, ...settings }) {
    record('rum', 'start', settings)
  },
  setGlobalAttributes: attributes => record('rum', 'setGlobalAttributes', attributes),
  reportError: report => record('rum', 'reportError', report),
  startNavigationTracking: () => record('rum', 'startNavigationTracking'),
  startSpan(_tracer, name, start) {
    const attributes: Attributes = { ...start }
    return {
      addEvent() {},
      setAttributes: more => void Object.assign(attributes, more),
      setStatus: status => void Object.assign(attributes, { status }),
      end: () => record('rum', 'span', name, attributes),
    }
  },
}

const untilStarted = () => {}

/** The app never starts this service, so its calls lead nowhere. */
export const datadogRum: DatadogRum = {
  start: async () => {},
  addError: untilStarted,
  addAction: untilStarted,
  startAction: untilStarted,
  stopAction: untilStarted,
  startView: untilStarted,
  stopView: untilStarted,
  log: untilStarted,
  setUser: untilStarted,
  startNavigationTracking: untilStarted,
  stopNavigationTracking: untilStarted,
}
