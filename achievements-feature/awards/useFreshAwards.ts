import { useHandOver } from '@qv/device-records/runs/useHandOver'
import { useSharedReturns } from '@qv/device-records/runs/useSharedReturns'
import { useLoadOnFocus } from '@qv/mobile-ui/page/useLoadOnFocus'
import type { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useCallback } from 'react'
import { awardsExpiryOf, useAchievementsStore } from '../achievementsStore'
import { askForAwards } from './askForAwards'

/**
 * Asks for the awards of a kind of device if they are not fresh, whenever the screen comes to the
 * front. True while a screen that has just opened waits for them; when they do not come, the former
 * ones stay. It also asks, unseen, when people come back to the app: they may have used another phone.
 */
export function useFreshAwards(type: DeviceType, source: string) {
  const load = useCallback(() => {
    if (awardsExpiryOf(type, useAchievementsStore.getState()) >= Date.now()) return
    return askForAwards(type, source).then(() => {})
  }, [type, source])
  useHandOver(type, load)
  useSharedReturns(`awards of ${type}`, () => void askForAwards(type, source))
  return useLoadOnFocus(load)
}
