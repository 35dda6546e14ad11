import { useCallback, useState } from 'react'
import { useShallow } from 'zustand/react/shallow'
import { getAwardWithId, useAchievementsStore } from '../achievementsStore'
import type { Award } from '../records/Award'

/**
 * For a page that was opened with awards: gives each as it has come since, as after people have used
 * another phone.
 */
export function useNewerAwards() {
  const held = useAchievementsStore(useShallow(s => [s.awardCategories, s.corvessaAwardCategories]))
  const [first] = useState(held)
  return useCallback(
    (award: Award) => (held === first ? award : (getAwardWithId(award.id) ?? award)),
    [held, first],
  )
}
