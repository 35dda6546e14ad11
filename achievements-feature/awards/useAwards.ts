import type { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useEffect, useEffectEvent, useState } from 'react'
import { areAwardsMissing, awardCategoriesOf, useAchievementsStore } from '../achievementsStore'
import type { AwardCategory } from '../records/Award'
import { askForAwards } from './askForAwards'

const none: AwardCategory[] = []

/**
 * The awards of a kind of device, for a page that is about nothing else. It asks for them only where
 * none have ever come, as after a lost connection.
 */
export function useAwards(type: DeviceType, source: string) {
  const categories = useAchievementsStore(s => awardCategoriesOf(type, s)) ?? none
  const isMissing = useAchievementsStore(s => areAwardsMissing(type, s))
  const [hasFailed, setFailed] = useState(false)

  function load() {
    setFailed(false)
    void askForAwards(type, source).then(hasCome => setFailed(!hasCome))
  }
  const loadMissing = useEffectEvent(load)
  useEffect(() => {
    if (isMissing) loadMissing()
  }, [isMissing])

  const missing = hasFailed ? 'failed' : 'loading'
  return { categories, status: isMissing ? missing : 'ready', refresh: load } as const
}
