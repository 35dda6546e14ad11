import type { StoredProfile } from '../answers/ConsultationSectionData'
import { isUnanswered } from '../answers/savedProgress'
import type { ListedSection } from './MainList'

/**
 * Where the button below the sections leads: to the first one without answers, else to the first.
 * Those without a route lead nowhere.
 */
export function nextRoute(sections: ListedSection[], profile: StoredProfile) {
  const open = sections.filter(({ list_key }) => list_key)
  const next = open.find(({ api_key }) => isUnanswered(profile[api_key ?? ''])) ?? open[0]
  return next?.list_key ?? undefined
}
