/*
 * Gives the feature one place to import its logging from.
 */
import { Logger } from '@qv/services/logging/Logger'

export { logDeviceError, logDeviceEvent } from '@qv/qde-engine/client/deviceLog'

export const logScreenView = (screenName: string) => Logger.logScreen(screenName)
