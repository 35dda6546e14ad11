import { picture, text } from '@qv/services/content/fields'

/** What the content types of all sections have */
export const sectionFields = {
  title: text,
  name: text,
  welcome_title: text,
  /** With "{Name}" */
  welcome_message: text,
  continue_button: text,
  completed_title: text,
  completed_subtitle: text,
  section_list: [
    {
      list_iconConnection: picture,
      list_title: text,
      /** In the saved profile */
      list_key: text,
    },
  ],
  section_progress_image: {
    completed_iconConnection: picture,
    not_completed_iconConnection: picture,
    default_iconConnection: picture,
  },
} as const

/** What the sections that are saved have besides, for the summary at their end */
export const summaryFields = {
  consult_imgConnection: picture,
  /** With "{percentage}" */
  completed_status: text,
  back_button: text,
  continue_btn: text,
  revisit_button: text,
  back_arrowConnection: picture,
} as const

/** For who leaves a section out */
export const notCompletedFields = {
  not_completed_title: text,
  not_completed_subtitle: text,
} as const
