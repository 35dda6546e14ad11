import type { Picture } from '@qv/services/content/picture'
import type { Fields } from '../answers/ConsultationQuestion'

/** What a section says at its end */
export type SummaryTexts = Fields<{
  section_list: SummarySection[]
  section_progress_image: Fields<{
    completed_iconConnection: Picture
    not_completed_iconConnection: Picture
    default_iconConnection: Picture
  }>
  /** In the ring */
  consult_imgConnection: Picture
  completed_title: string
  completed_subtitle: string
  not_completed_title: string
  not_completed_subtitle: string
  /** With "{percentage}" */
  completed_status: string
  completed_description: string
  revisit_button: string
  continue_btn: string
}>

export type SummarySection = Fields<{
  /** In the saved profile */
  list_key: string
  list_title: string
  list_iconConnection: Picture
}>
