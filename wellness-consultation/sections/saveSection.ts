import { askService } from '@qv/common-consultation'
import { createSaves } from '@qv/common-consultation/sections/createSaves'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { ActionKind, type WellnessSection, type WellnessSectionData } from '../state/wellnessState'
import { useWellnessStore, wellnessDispatch } from '../state/wellnessStore'
import { PercentangeCalculation } from './PercentangeCalculation'
import { wellnessSections } from './wellnessSections'

const saves = createSaves<WellnessSection>()

/** The pages of questions change the answers that they are given. */
const copy = (section: WellnessSectionData): WellnessSectionData =>
  JSON.parse(JSON.stringify(section))

/** Begins with what is saved, unless the answers in hand are newer and only wait to be saved. */
export function takeSavedAnswers(name: WellnessSection) {
  const { answers, failure } = wellnessSections[name]
  const state = useWellnessStore.getState()
  const saved = state.wellnessProfileData[name]
  const hasAnswers = Array.isArray(saved?.questions) && saved.questions.length > 0
  if (hasAnswers && !state[failure].isAxiosError && !saves.isUnderWay(name))
    wellnessDispatch({ type: ActionKind[answers], payload: copy(saved) })
}

/** Sends the latest answers, and tells whether they are stored. A failure is kept in the state. */
export async function saveSection(name: WellnessSection, countQuestions: () => number) {
  const { apiName, answers, failure, reset } = wellnessSections[name]
  const outcome = await saves.save(name, async () => {
    const { questions = [] } = useWellnessStore.getState()[answers]
    const body = copy({
      percentageProgress: PercentangeCalculation.wellnessPercentage(questions, countQuestions()),
      sapId: useAuthStore.getState().user?.user_profile?.sapId,
      questions,
    })
    wellnessDispatch({ type: ActionKind[reset], payload: false })
    const outcome = await askService({ apiName, body })
    if (outcome.status === 'failed')
      wellnessDispatch({ type: ActionKind[failure], payload: outcome.error })
    if (outcome.status === 'answered')
      wellnessDispatch({
        type: ActionKind.wellnessProfileData,
        payload: { ...useWellnessStore.getState().wellnessProfileData, [name]: body },
      })
    return outcome.status
  })
  return outcome === 'answered'
}
