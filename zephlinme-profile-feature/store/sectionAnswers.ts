import type { Answer, AnswerType, ConsultationSectionData } from './SkinProfile'
import type { Sections, StoredSectionId } from './skinConsultationStore'

type Section = ConsultationSectionData<Answer>

const isHelp = ({ questions }: Section) => {
  const [skinType] = questions.find(({ id }) => id === 'skinType')?.answers ?? []
  return !skinType || skinType === 'help'
}

/** What else was asked to find out the skin type is of no use to who knows it. */
const isKept = (section: Section, { id }: AnswerType<Answer>) =>
  isHelp(section) || id === 'sensitivity' || id === 'skinType'

/** A section as it is saved */
export function toSaved(sections: Sections, id: StoredSectionId) {
  if (id === 'photoAssessmentSection') {
    const { percentageProgress, assessment } = sections[id]
    return { percentageProgress, assessment }
  }
  const section: Section = sections[id]
  const questions =
    id === 'yourSkinSection'
      ? section.questions.filter(question => isKept(section, question))
      : section.questions
  return { percentageProgress: questions.length > 0 ? 100 : 0, questions }
}
