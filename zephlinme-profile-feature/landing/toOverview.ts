import type { ConsultationSection } from '../entry/ConsultationSection'
import type { ShownConsultation } from '../store/skinConsultationStore'

/** How far somebody has come, by the sections that count, each list in their order */
export function toOverview(sections: ConsultationSection[], consultation: ShownConsultation) {
  const isComplete = ({ id }: ConsultationSection) =>
    id !== 'recommendationsSection' && consultation[id].percentageProgress > 0
  const counted = sections.filter(section => section.affectsProgress)
  const complete = counted.filter(isComplete)
  const incomplete = counted.filter(section => !isComplete(section))
  return {
    complete,
    incomplete,
    /** What the answers lead to */
    suggestions: sections.filter(section => !section.affectsProgress),
    /** Where the consultation goes on; who has finished it begins anew. */
    next: incomplete[0] ?? counted[0],
    /** In minutes */
    remainingTime: incomplete.reduce((sum, { duration = 0 }) => sum + duration, 0),
  }
}
