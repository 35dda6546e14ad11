import type { SkinAnalysisResult } from '@qv/platform/skinAnalysis'
import type {
  AnswerType,
  Anwsers,
  ConsultationSectionData,
} from '../answers/ConsultationSectionData'
import {
  concerns,
  lifestyleWeights,
  photoWeights,
  type SkinConcern,
  yourSkinWeights,
  youWeights,
} from './concernWeights'
import { findSkinType } from './getSkinType'
import { rankByWeight, type Weights } from './rankByWeight'

type Section<Answer> = ConsultationSectionData<Answer> | null
type Chosen = Pick<Anwsers, 'id' | 'answers'>

/** What a consultation knows of somebody's skin. What it leaves out does not count. */
export type SkinAnswers = {
  you?: Section<Chosen>
  lifestyle?: Section<AnswerType>
  yourSkin?: Section<AnswerType>
  photo?: SkinAnalysisResult | null
}

/** The questions that a consultation calls otherwise than the weights do: `{ gender: 'sex' }` */
type Names = Partial<Record<string, string>>

/** The three things that matter most for somebody's skin, the first of them most */
export const topConcerns = (answers: SkinAnswers, keys: Names = {}): SkinConcern[] =>
  rankByWeight(concerns, rowsFor(answers, keys)).slice(0, 3)

/** The same, but none while no answer and no photo speaks for any: nothing has suggested them. */
export const suggestedConcerns = (answers: SkinAnswers, keys: Names = {}): SkinConcern[] =>
  rowsFor(answers, keys).some(Boolean) ? topConcerns(answers, keys) : []

function rowsFor({ you, lifestyle, yourSkin, photo }: SkinAnswers, keys: Names) {
  const skin = chosenIn(yourSkin, keys)
  const doesNotKnowType = skin.get('skinType')?.[0] === 'help'
  return [
    ...rowsOf(chosenIn(you, keys), youWeights),
    ...rowsOf(chosenIn(lifestyle, keys), lifestyleWeights),
    ...rowsOf(skin, yourSkinWeights),
    doesNotKnowType ? yourSkinWeights.skinType?.[findSkinType(yourSkin)] : undefined,
    ...Object.entries(photo ?? {}).map(
      ([feature, score]) => photoWeights[feature]?.[rangeOf(score)],
    ),
  ]
}

/** The chosen values by question */
const chosenIn = (section: Section<AnswerType | Chosen> | undefined, keys: Names) =>
  new Map(
    section?.questions?.map(({ id, answers }) => [
      keys[id] ?? id,
      [answers ?? []].flat().map(answer => (typeof answer === 'object' ? answer.id : answer)),
    ]),
  )

const rowsOf = (chosen: Map<string, string[]>, weights: Weights<SkinConcern>) =>
  [...chosen].flatMap(([key, values]) => values.map(value => weights[key]?.[value]))

function rangeOf(score = Number.NaN) {
  if (score < 75) return 'low'
  if (score < 90) return 'medium'
  return score >= 90 ? 'high' : ''
}
