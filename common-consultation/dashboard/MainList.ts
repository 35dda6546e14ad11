import type { Picture } from '@qv/services/content/picture'
import type { Fields } from '../answers/ConsultationQuestion'

/** The sections of a consultation, and what leads to them */
export type MainList = Fields<{
  /** Beside the ring */
  welcome_consultation: Fields<{
    welcome_imageConnection: Picture
    welcome_title: string
    /** With "{percentage}" */
    progress_status: string
  }>
  /** Under the ring: before the first answer, between, and at the end */
  welcome_subtitle: string
  continue_subtitle: string
  completing_subtitle: string
  incomplete_status: string
  complete_status: string
  consult_list: ListedSection[]
  /** A hint that can be closed */
  consultation_text: string
  close_buttonConnection: Picture
  recommendation_list: FollowUp[]
  consultation_subtitle: string
}>

export type ListedSection = Fields<{
  /** In the saved profile */
  api_key: string
  /** The route of its pages */
  list_key: string
  list_title: string
  list_time: string
  list_imageConnection: Picture
  list_arrowConnection: Picture
}>

/** What can be opened once anything is answered */
type FollowUp = Fields<{
  list_title: string
  /** A route */
  navigation_key: string
  list_imgConnection: Picture
  list_arrowConnection: Picture
}>
