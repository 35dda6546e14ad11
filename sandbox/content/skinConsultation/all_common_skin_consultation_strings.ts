import { all_commonwellnessstrings } from '../consultations/all_commonwellnessstrings.ts'

/** The questions before somebody leaves are the same in both consultations. */
export const all_common_skin_consultation_strings = all_commonwellnessstrings
