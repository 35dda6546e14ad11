import { getLocalization, LocalizationFormat } from '@pelto/services/localization/localization'
import { Logger } from '@pelto/services/logging/Logger'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { ACHAccessTokenError } from '../accessToken'
import { useAchievementsStore } from '../achievementsStore'
import { getAwardCategories } from '../usageService'

function areFresh(type: DeviceType) {
  const { awardCategoriesCacheExpiry, corvessaAwardCategoriesCacheExpiry } =
    useAchievementsStore.getState()
  const expiry =
    type === DeviceType.Corvessa ? corvessaAwardCategoriesCacheExpiry : awardCategoriesCacheExpiry
  return expiry >= Date.now()
}

function logFailure(error: unknown, source: string) {
  const call = error instanceof ACHAccessTokenError ? 'getAccessToken' : 'getAwardCategories'
  Logger.error(`Achievements:: ${call} failed`, source, error)
}

/**
 * Asks for the awards of a kind of device if they are old, whenever the screen comes to the front.
 * True while they are on their way; when they do not come, the former ones stay.
 */
export function useFreshAwards(type: DeviceType, source: string) {
  const [isBusy, setBusy] = useState(false)
  useFocusEffect(
    useCallback(() => {
      if (areFresh(type)) return
      let isThere = true
      setBusy(true)
      getAwardCategories(type, getLocalization(LocalizationFormat.CONTENT_STACK))
        .catch((error: unknown) => logFailure(error, source))
        .finally(() => isThere && setBusy(false))
      return () => {
        isThere = false
        setBusy(false)
      }
    }, [type, source]),
  )
  return isBusy
}
