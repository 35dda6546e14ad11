import { getLocalization, LocalizationFormat } from '@pelto/services/localization/localization'
import { Logger } from '@pelto/services/logging/Logger'
import { useLoadOnFocus } from '@qv/device-management-feature/page/useLoadOnFocus'
import type { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useCallback } from 'react'
import { ACHAccessTokenError } from '../accessToken'
import { awardsExpiryOf, useAchievementsStore } from '../achievementsStore'
import { getAwardCategories } from '../usageService'

function logFailure(error: unknown, source: string) {
  const call = error instanceof ACHAccessTokenError ? 'getAccessToken' : 'getAwardCategories'
  Logger.error(`Achievements:: ${call} failed`, source, error)
}

/**
 * Asks for the awards of a kind of device if they are old, whenever the screen comes to the front.
 * True while they are on their way; when they do not come, the former ones stay.
 */
export function useFreshAwards(type: DeviceType, source: string) {
  return useLoadOnFocus(
    useCallback(() => {
      if (awardsExpiryOf(type, useAchievementsStore.getState()) >= Date.now()) return
      return getAwardCategories(type, getLocalization(LocalizationFormat.CONTENT_STACK)).catch(
        (error: unknown) => logFailure(error, source),
      )
    }, [type, source]),
  )
}
