import type { StoredProfile } from '../answers/ConsultationSectionData'
import { savedProgress, shareOf } from '../answers/savedProgress'
import type { MainList } from './MainList'

/** How far somebody has come with the sections of a consultation. */
export function dashboardProgress({ consult_list }: MainList, profile: StoredProfile) {
  const listed = new Set(consult_list?.map(section => section.api_key))
  const entries = Object.entries(profile)
  const answered = entries.filter(([key, entry]) => listed.has(key) && savedProgress(entry) > 0)
  return {
    progress: shareOf(answered.length, consult_list?.length),
    /** Something was saved without an answer in it. What was never saved does not count. */
    hasUnanswered: entries.some(([, entry]) => savedProgress(entry) === 0),
  }
}

type Progress = ReturnType<typeof dashboardProgress>

/** What the dashboard says under its ring. */
export function greeting(data: MainList, { progress, hasUnanswered }: Progress) {
  if (progress === 0) return data.welcome_subtitle
  return progress < 100 && hasUnanswered ? data.continue_subtitle : data.completing_subtitle
}
