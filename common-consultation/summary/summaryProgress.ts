import type { StoredProfile } from '../answers/ConsultationSectionData'
import { savedProgress, shareOf } from '../answers/savedProgress'
import type { SummaryTexts } from './SummaryTexts'

type Summary = {
  /** The section that is summed up */
  sectionName?: string
  /** How much of it has just been answered */
  progressPercentage?: number
  apiProgress: StoredProfile
}

/** How much of the whole consultation is answered, in per cent. */
export function totalProgress(
  { section_list }: SummaryTexts,
  { sectionName, progressPercentage, apiProgress }: Summary,
) {
  const hasAnswers = (progressPercentage ?? 0) > 0
  const saved = Object.entries(apiProgress)
  if (!sectionName || progressPercentage === undefined || saved.length === 0)
    return shareOf(Number(hasAnswers), section_list?.length)
  const listed = new Set(section_list?.map(section => section.list_key))
  const answered = saved.filter(
    ([key, entry]) =>
      listed.has(key) && (savedProgress(entry) > 0 || (key === sectionName && hasAnswers)),
  )
  return shareOf(answered.length, section_list?.length)
}

/** How a section stands in the list of the summary. */
export function sectionState(
  key: string | null | undefined,
  { sectionName, progressPercentage = 0, apiProgress }: Summary,
) {
  const isOwn = key === sectionName
  const progress = isOwn ? progressPercentage : savedProgress(apiProgress[key ?? ''])
  if (progress > 0) return 'answered'
  return isOwn ? 'unanswered' : 'open'
}
