import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'
import { concernAdvice } from './concernAdvice.ts'
import { type ConcernKey, concernNames } from './concerns.ts'
import { sectionNames } from './skinSections.ts'

const keys = Object.keys(concernNames) as ConcernKey[]
const edit = text({ en: 'Change focus areas' })

/** What people want for their skin. The consultation's answers and its recommendations name the keys. */
export const all_focus_area = {
  title: sectionNames.focusAreas,
  welcome_consultation: {
    welcome_imageConnection: picture('skin-ring-yourSkin'),
    welcome_title: text({ en: 'Your skin profile' }),
    progress_status: text({ en: '{percentage}% complete' }),
  },
  focus_area_text: text({ en: 'Your focus areas: {focus_area}' }),
  view_all_area_text: text({ en: 'All other areas' }),
  dropdown_iconConnection: null,
  concern_data: {
    imageConnection: picture('section-concern'),
    text: text({ en: 'Suggested by your answers and your photo' }),
    focus_area_detail_text: text({ en: 'Your answers and your photo suggest this area.' }),
  },
  focus_area_list: keys.map(key => ({
    key,
    name: concernNames[key],
    imageConnection: picture(`concern-${key}`),
    arrow_iconConnection: null,
    focus_area_imageConnection: picture('skin-goals'),
    ...concernAdvice[key],
  })),
  edit_button: { imageConnection: picture('section-edit'), text: edit },
  share_button: null,
  view_button: text({ en: 'See my products' }),
}
