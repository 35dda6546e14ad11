import { type Localized, text } from '../../cms/fields.ts'
import { type PictureName, picture } from '../../pictures/index.ts'
import type { one } from './questions.ts'
import { wellnessSections } from './wellnessSections.ts'

type Section = {
  name: Localized
  image: PictureName
  welcome_message: Localized
  /** Where the summary leads on to */
  continue_btn: Localized
  questions: ReturnType<typeof one>[]
}

/** What the sections have in common: the way through the questions, and the summary at their end. */
export const wellnessSection = ({ image, ...section }: Section) => ({
  title: section.name,
  welcome_title: section.name,
  ...section,
  imageConnection: picture(image),
  continue_button: text({ en: 'Begin' }),
  skip_button: text({ en: 'Next' }),
  progress_action: {
    progress_title: section.name,
    progress_status: null,
    progress_check_imgConnection: null,
  },
  completed_title: text({ en: 'Saved' }),
  completed_subtitle: text({ en: 'Thank you for your answers.' }),
  not_completed_title: text({ en: 'Nothing answered yet' }),
  not_completed_subtitle: text({ en: 'You can come back to it whenever you like.' }),
  completed_status: text({ en: '{percentage}% of all sections done' }),
  consult_imgConnection: picture(image),
  section_list: wellnessSections.map(({ list_title, api_key, list_imageConnection }) => ({
    list_title,
    list_key: api_key,
    list_iconConnection: list_imageConnection,
  })),
  section_progress_image: {
    completed_iconConnection: picture('section-done'),
    not_completed_iconConnection: picture('section-unanswered'),
    default_iconConnection: picture('section-open'),
  },
  revisit_button: text({ en: 'Go back' }),
  subtitle_completed: null,
  subtitle_not_completed: null,
  back_button: null,
  back_arrowConnection: null,
})
