import { useBackKey } from '@qv/mobile-ui/useBackKey'
import { Logger } from '@qv/services/logging/Logger'

const ignore = () => Logger.info('Ignoring hardware back')

/** Keeps the phone's back key from leaving what must be ended by the screen's own buttons. */
export const useIgnoredBackKey = (isIgnored = true) => useBackKey(ignore, isIgnored)
