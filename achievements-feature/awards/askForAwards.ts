import type { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { Logger } from '@qv/services/logging/Logger'
import { ACHAccessTokenError } from '../accessToken'
import { getAwardCategories } from '../usageService'

/** Puts the awards of a kind of device into the store; false when they do not come. */
export async function askForAwards(type: DeviceType, source: string): Promise<boolean> {
  try {
    await getAwardCategories(type, getLocalization(LocalizationFormat.CONTENT_STACK))
    return true
  } catch (error) {
    const call = error instanceof ACHAccessTokenError ? 'getAccessToken' : 'getAwardCategories'
    Logger.error(`Achievements:: ${call} failed`, source, error)
    return false
  }
}
