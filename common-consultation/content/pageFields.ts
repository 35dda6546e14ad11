import { picture, text } from '@qv/services/content/fields'

/** The questions before somebody leaves a section or the consultation */
export const promptFields = {
  title: text,
  exit_popup_iconConnection: picture,
  exit_popup_title: text,
  exit_section_popup_title: text,
  /** With "{Section Name}" */
  exit_popup_subtitle: text,
  continue_btn: text,
  cancel_btn: text,
} as const

const menuEntries = [
  {
    list_imageConnection: picture,
    list_name: text,
    /** A route of the consultation; without one the entry leaves it. */
    navigation_key: text,
  },
] as const

/** The menu at the side */
export const menuFields = {
  title: text,
  list: menuEntries,
  btn_list: menuEntries,
  close_btnConnection: picture,
} as const

/** A section in the list of all */
export const listedSectionFields = {
  list_imageConnection: picture,
  list_title: text,
  /** The route of its pages */
  list_key: text,
  /** In the saved profile */
  api_key: text,
  /** A number and its unit */
  list_time: text,
  list_arrowConnection: picture,
} as const
