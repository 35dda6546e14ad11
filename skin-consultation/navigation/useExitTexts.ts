import type { ExitTexts } from '@qv/common-consultation/sections/ExitPrompt'
import { toExitTexts } from '@qv/common-consultation/sections/toExitTexts'
import { useEffect } from 'react'
import { ActionKind } from '../state/skinState'
import { skinDispatch, useSkinStore } from '../state/skinStore'
import { Utils } from '../state/Utils'

/** Keeps what the prompts of all pages say, also after a sign-out has emptied it. */
export function useExitTexts(written: ExitTexts | undefined) {
  const isMissing = useSkinStore(s => Utils.isEmpty(s.skinFeatureData))
  // biome-ignore lint/correctness/useExhaustiveDependencies: they are kept again once they are missing
  useEffect(() => {
    skinDispatch({ type: ActionKind.updateSkinFeatureData, payload: toExitTexts(written) })
  }, [written, isMissing])
}
