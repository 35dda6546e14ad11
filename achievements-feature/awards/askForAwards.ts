import type { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { Logger } from '@qv/services/logging/Logger'
import { ACHAccessTokenError } from '../accessToken'
import { awardsExpiryOf, useAchievementsStore } from '../achievementsStore'
import { getAwardCategories } from '../usageService'

/** The service writes the names of the awards. Which language it did so in is not stored. */
const languages = new Map<DeviceType, string>()

const currentLanguage = () => getLocalization(LocalizationFormat.CONTENT_STACK)

/** Old awards, and those in a language that the person has left, are worth asking for again. */
export const areAwardsFresh = (type: DeviceType) =>
  awardsExpiryOf(type, useAchievementsStore.getState()) >= Date.now() &&
  (languages.get(type) ?? currentLanguage()) === currentLanguage()

/** Puts the awards of a kind of device into the store; false when they do not come. */
export async function askForAwards(type: DeviceType, source: string): Promise<boolean> {
  const language = currentLanguage()
  try {
    await getAwardCategories(type, language)
    languages.set(type, language)
    return true
  } catch (error) {
    const call = error instanceof ACHAccessTokenError ? 'getAccessToken' : 'getAwardCategories'
    Logger.error(`Achievements:: ${call} failed`, source, error)
    return false
  }
}
