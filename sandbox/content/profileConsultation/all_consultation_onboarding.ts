/*
 * Passes on the skin consultation's own slides, by reference, beside a type.
 */
import { all_skin_consultation_onboarding } from '../skinConsultation/all_skin_consultation_onboarding.ts'

export const all_consultation_onboarding = {
  type: 'skin_consultation',
  slides: all_skin_consultation_onboarding.slides,
}
