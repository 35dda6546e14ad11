import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'

/** The questions before somebody leaves. The app names the page in the place of "{Section Name}". */
export const all_commonwellnessstrings = {
  title: null,
  exit_popup_iconConnection: picture('section-warning'),
  exit_popup_title: text({ en: 'Leave the consultation?' }),
  exit_section_popup_title: text({ en: 'Leave this section?' }),
  exit_popup_subtitle: text({
    en: 'You are leaving “{Section Name}”. Only finished sections are saved.',
  }),
  continue_btn: text({ en: 'Leave' }),
  cancel_btn: text({ en: 'Stay here' }),
}
