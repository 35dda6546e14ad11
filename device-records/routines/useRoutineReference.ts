import { cmsClient } from '@qv/services/cms/cmsClient'
import { Logger } from '@qv/services/logging/Logger'
import { useEffect } from 'react'
import { initContentStackData } from '../referenceData/initContentStackData'
import { useOrvantaCorvessaRoutineStore } from './routineStores'

export const loadRoutineReference = () =>
  initContentStackData(cmsClient).catch((error: unknown) =>
    Logger.error('Areas, sounds and pictures not loaded', 'useRoutineReference', error),
  )

/**
 * Loads the names of areas, the sounds and the pictures if they did not load with the app's start.
 */
export function useRoutineReference() {
  const isMissing = useOrvantaCorvessaRoutineStore(
    s => s.orvantaAreas.length === 0 || s.orvantaSounds.length === 0,
  )
  useEffect(() => {
    if (isMissing) void loadRoutineReference()
  }, [isMissing])
}
