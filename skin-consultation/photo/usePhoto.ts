import type { SkinAnalysisResult } from '@qv/platform/skinAnalysis'
import { useInHand } from '@qv/services/inHand'
import { Logger } from '@qv/services/logging/Logger'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { ActionKind } from '../state/skinState'
import { skinDispatch, useSkinStore } from '../state/skinStore'
import { Utils } from '../state/Utils'
import { isPhotoBeingSaved, savePhoto } from './savePhoto'

const held = () => useSkinStore.getState().youCamAnalyseResult
const hold = (payload: SkinAnalysisResult) =>
  skinDispatch({ type: ActionKind.youCamAnalyseResult, payload })

/** The scores of the photos that are taken in one opening of the page */
export function usePhoto() {
  const failure = useSkinStore(s => s.photoassessmentErrorOnSave)
  const [isSaved, setIsSaved] = useState(false)
  // Drawn anew, the page would begin at its welcome, as if nothing had been saved.
  useInHand(isSaved)
  /** The scores before those that are not saved yet */
  const former = useRef<SkinAnalysisResult>(undefined)

  const hasFailed = Boolean(failure.isAxiosError)
  /** The service does not take this photo, or there is none to send. */
  const needsNewPhoto = () =>
    Boolean(failure.isAxiosError && Number(failure.statusCode) === 400) || Utils.isEmpty(held())

  /** Whether something would be lost; what could not be sent stays in hand for the next try. */
  const isChanged = () =>
    Boolean(former.current) && !isPhotoBeingSaved() && (!hasFailed || needsNewPhoto())

  function takeBack() {
    if (former.current) hold(former.current)
    former.current = undefined
  }

  // A push can lead away without a word of this page. At a sign-out, all is emptied before.
  const latest = useRef<SkinAnalysisResult>(undefined)
  const giveUp = useEffectEvent(() => {
    if (held() === latest.current && isChanged()) takeBack()
  })
  useEffect(() => () => giveUp(), [])

  async function save() {
    const stored = await savePhoto()
    if (!stored) return
    // Another photo may have come meanwhile.
    former.current = stored === held() ? undefined : stored
    setIsSaved(true)
    Logger.event('skinV2PhotoSummary', 'PhotoAssessment')
  }

  return {
    isSaved,
    hasFailed,
    needsNewPhoto,
    isChanged,
    takeBack,
    keep(analysis: SkinAnalysisResult) {
      former.current ??= held()
      latest.current = analysis
      hold(analysis)
    },
    save,
    retry() {
      if (!isPhotoBeingSaved()) void save()
    },
  }
}
