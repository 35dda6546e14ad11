import { appTerms } from './appTerms.ts'
import {
  recommendationTerms,
  selfieTimelineTerms,
  skinConsultationTerms,
  wellnessConsultationTerms,
} from './consultationTerms.ts'
import { bodyDeviceTerms, facialDeviceTerms } from './deviceTerms.ts'

/** What people agree to, found by its key. */
export const all_agreement = [
  appTerms,
  facialDeviceTerms,
  bodyDeviceTerms,
  skinConsultationTerms,
  recommendationTerms,
  wellnessConsultationTerms,
  selfieTimelineTerms,
]
