import type { StoredProfile } from '../answers/ConsultationSectionData'
import { isUnanswered } from '../answers/savedProgress'
import type { ListedSection } from './MainList'

/** Where the button below the sections leads: to the first one without answers, else to the first */
export const nextSection = (sections: ListedSection[], profile: StoredProfile) =>
  sections.find(({ api_key }) => isUnanswered(profile[api_key ?? ''])) ?? sections[0]
