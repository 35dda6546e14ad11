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
import { type Row, rankByWeight, type Weights } from './rankByWeight'

/** By feature of a face, such as "dark_circle": 0 to 100, and the higher the better */
export type PhotoScores = Partial<Record<string, number>>

type Section<Answer> = ConsultationSectionData<Answer> | null

/** What a consultation knows of somebody's skin. What it leaves out does not count. */
export type SkinAnswers = {
  you?: Section<Anwsers>
  lifestyle?: Section<AnswerType>
  yourSkin?: Section<AnswerType>
  photo?: PhotoScores | null
}

type ConcernRow = Row<SkinConcern> | undefined

/**
 * The three things that matter most for somebody's skin, the first of them most. `keys` names the
 * questions that a consultation calls otherwise than the weights do: `{ gender: 'sex' }`.
 */
export function topConcerns(
  { you, lifestyle, yourSkin, photo }: SkinAnswers,
  keys: Partial<Record<string, string>> = {},
): SkinConcern[] {
  const weigh = (
    section: Section<AnswerType | Anwsers> | undefined,
    weights: Weights<SkinConcern>,
  ) =>
    (section?.questions ?? []).flatMap(({ id, answers }): ConcernRow[] =>
      (answers ?? []).map(answer => {
        const value = typeof answer === 'object' ? answer.id : answer
        return weights[keys[id] ?? id]?.[value]
      }),
    )
  const skinType = yourSkin?.questions?.find(({ id }) => id === 'skinType')?.answers?.[0]
  const found = skinType === 'help' ? findSkinType(yourSkin) : undefined
  const rows = [
    ...weigh(you, youWeights),
    ...weigh(lifestyle, lifestyleWeights),
    ...weigh(yourSkin, yourSkinWeights),
    found && yourSkinWeights.skinType?.[found],
    ...Object.entries(photo ?? {}).map(
      ([feature, score = 0]) => photoWeights[feature]?.[rangeOf(score)],
    ),
  ]
  return rankByWeight(concerns, rows).slice(0, 3)
}

function rangeOf(score: number) {
  if (score < 75) return 'low'
  return score < 90 ? 'medium' : 'high'
}
