import type { AnswerType, ConsultationSectionData } from '../answers/ConsultationSectionData'
import { findSkinType } from './getSkinType'

type YourSkin = ConsultationSectionData<AnswerType>

/**
 * The answers as the service that recommends products wants them. It knows no "help": the type of who
 * does not know it is found out here, and who has said nothing of it has skin of all kinds.
 */
export function withSkinType(yourSkin: YourSkin = {}): YourSkin {
  const questions = yourSkin.questions ?? []
  const type = questions.find(({ id }) => id === 'skinType')
  const given = type?.answers?.[0]
  if (given === 'help')
    return {
      ...yourSkin,
      questions: questions
        .filter(({ id }) => id === 'sensitivity' || id === 'skinType')
        .map(it => (it === type ? { ...it, answers: [findSkinType(yourSkin)] } : it)),
    }
  if (given !== undefined) return yourSkin
  const all = { id: 'skinType', answers: ['combination'] }
  return {
    ...yourSkin,
    percentageProgress: 100,
    // A question that stands there without an answer comes twice: the service may rely on it.
    questions: [...questions.map(it => (it === type ? { ...it, ...all } : it)), all],
  }
}
