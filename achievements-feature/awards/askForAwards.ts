import { getLocalization, LocalizationFormat } from '@pelto/services/localization/localization'
import { Logger } from '@pelto/services/logging/Logger'
import type { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { ACHAccessTokenError } from '../accessToken'
import { getAwardCategories } from '../usageService'

/** Puts the awards of a kind of device into the store; false when they do not come. */
export const askForAwards = (type: DeviceType, source: string): Promise<boolean> =>
  getAwardCategories(type, getLocalization(LocalizationFormat.CONTENT_STACK)).then(
    () => true,
    (error: unknown) => {
      const call = error instanceof ACHAccessTokenError ? 'getAccessToken' : 'getAwardCategories'
      Logger.error(`Achievements:: ${call} failed`, source, error)
      return false
    },
  )
