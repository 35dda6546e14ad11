import type { Picture } from '@qv/services/content/picture'
import type { Fields } from '../answers/ConsultationQuestion'

/** What leads from the list of sections to their questions */
export type FooterTexts = Fields<{
  /** The first one counts. */
  consultation_buttons: Fields<{
    consultation_title: string
    /** For all sections */
    consultation_time: string
    consultation_arrowConnection: Picture
  }>[]
  /** Some sections are answered. */
  continue_consultation: Fields<{ consultation_title: string }>
  /** All are. */
  revisit_consultation: Fields<{ consultation_title: string }>
  /** `list_time` is a number and its unit. */
  consult_list: Fields<{ api_key: string; list_time: string }>[]
}>
