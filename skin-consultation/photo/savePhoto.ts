/*
 * Sends the scores in the store and records there how it went. A save runs under one shared key,
 * by which the page and the code at the end can ask whether it is still under way. On loading, the
 * module also registers how an unsent photo survives the end of a session.
 */
import { createSaves } from '@qv/common-consultation/sections/createSaves'
import { askService } from '@qv/common-consultation/service/askService'
import type { SkinAnalysisResult } from '@qv/platform/skinAnalysis'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { keepUnsent } from '@qv/services/signIn/brokenSession'
import { keepSaved } from '../state/keepSaved'
import { ActionKind, type SkinProfile } from '../state/skinState'
import { skinDispatch, useSkinStore } from '../state/skinStore'
import { Utils } from '../state/Utils'

/**
 * Belongs to the module and not to a page, so a page opened anew still sees a save that an earlier
 * one began.
 */
const saves = createSaves<'photo'>()

export const isPhotoBeingSaved = () => saves.isUnderWay('photo')

/** Sends the scores of the latest photo, and gives them back if they are stored now. */
export async function savePhoto(): Promise<SkinAnalysisResult | undefined> {
  const stored = await saves.save('photo', async () => {
    // Read once, before the request. If another photo comes meanwhile, what is sent, kept and
    // given back is still this one.
    const assessment = useSkinStore.getState().youCamAnalyseResult
    const sapId = useAuthStore.getState().user?.user_profile?.sapId
    const photo = { percentageProgress: 100, assessment }
    const outcome = await askService<SkinProfile>({
      apiName: 'postPhotoAssessmentData',
      body: { ...photo, sapId },
    })
    if (outcome.status === 'left') return
    const hasFailed = outcome.status === 'failed'
    if (hasFailed || Utils.isEmpty(outcome.answer)) {
      const payload = hasFailed ? outcome.error : {}
      skinDispatch({ type: ActionKind.photoassessmentErrorOnSave, payload })
      return
    }
    keepSaved('photoAssessment', photo, outcome.answer)
    skinDispatch({
      type: ActionKind.resetPhotoAssesssmentError,
      payload: { isAxiosError: false },
    })
    return assessment
  })
  return stored === 'left' ? undefined : stored
}

// The scores are taken in the outer function and carried by the inner one, because the store is
// emptied in between.
keepUnsent(() => {
  const { youCamAnalyseResult: payload, photoassessmentErrorOnSave } = useSkinStore.getState()
  if (!isPhotoBeingSaved() && !photoassessmentErrorOnSave.isAxiosError) return undefined
  return () => {
    skinDispatch({ type: ActionKind.youCamAnalyseResult, payload })
    void savePhoto()
  }
})
