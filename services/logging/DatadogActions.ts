/*
 * Passes views, actions, messages and the user straight on to `datadogRum`, adding the current
 * time in milliseconds to views and actions. It keeps no state and, unlike the loggers of
 * `createLogger`, neither reduces errors in a context nor catches a throw, so callers get both
 * back as they are.
 */
import { datadogRum } from '@qv/platform/rum'
import type { Params } from './createLogger'

type Named = { name: string; type?: string; params?: Params }

/** The older monitoring service without the rest of the log. */
export const DatadogActions = {
  startTrackingViews: (navigatorReference: { current: unknown }) =>
    datadogRum.startNavigationTracking(navigatorReference.current),
  stopTrackingViews: (navigatorReference: { current: unknown }) =>
    datadogRum.stopNavigationTracking(navigatorReference.current),
  startView: ({ name, type = 'Unknkown', params = {} }: Named) =>
    datadogRum.startView(name, type, params, Date.now()),
  stopView: ({ name, params = {} }: Named) => datadogRum.stopView(name, params, Date.now()),
  // The type goes before the name here, while `startView` hands over the name first.
  addAction: ({ type = 'Unknkown', name, params = {} }: Named) =>
    datadogRum.addAction(type, name, params, Date.now()),
  startAction: (type: string, name: string, context?: Params) =>
    datadogRum.startAction(type, name, context, Date.now()),
  stopAction: (context?: Params) => datadogRum.stopAction(context, Date.now()),
  sendDebug: (message: string, context?: Params) => datadogRum.log('debug', message, context),
  sendInfo: (message: string, context?: Params) => datadogRum.log('info', message, context),
  sendWarn: (message: string, context?: Params) => datadogRum.log('warn', message, context),
  sendError: (message: string, context?: Params) => datadogRum.log('error', message, context),
  setUser: (user: Params) => datadogRum.setUser(user),
  // An empty record replaces the user. Analytics is not told, unlike in `removeUser` of
  // datadogLogger.ts.
  removeUser: () => datadogRum.setUser({}),
}
