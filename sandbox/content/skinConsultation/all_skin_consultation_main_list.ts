import { type Localized, text } from '../../cms/fields.ts'
import { type PictureName, picture } from '../../pictures/index.ts'
import { all_wellness_consultation_dashboard } from '../consultations/all_wellness_consultation_dashboard.ts'
import { words } from '../shared/words.ts'
import { sectionNames, skinSections } from './skinSections.ts'

const followUp = (list_title: Localized, image: PictureName, navigation_key: string) => ({
  list_title,
  navigation_key,
  list_imgConnection: picture(image),
  list_arrowConnection: picture('section-chevron'),
})

/** The button below the sections; its time is that of all of them. */
const button = (consultation_title: Localized) => ({
  consultation_title,
  consultation_time: text({ en: '6 min' }),
  consultation_arrowConnection: picture('section-chevron'),
})

export const all_skin_consultation_main_list = {
  welcome_title: words.skinConsultation,
  welcome_consultation: {
    welcome_imageConnection: picture('skin-ring-yourSkin'),
    welcome_title: text({ en: 'Your skin profile' }),
    progress_status: text({ en: '{percentage}% complete' }),
  },
  welcome_subtitle: text({
    en: 'Four short sections, and you know what your skin needs. Begin wherever you like.',
  }),
  continue_subtitle: text({ en: 'Well begun! The more we know, the better our advice.' }),
  completing_subtitle: text({
    en: 'That’s everything. Look in again when your skin or your days change.',
  }),
  progress_action: null,
  incomplete_status: all_wellness_consultation_dashboard.incomplete_status,
  complete_status: all_wellness_consultation_dashboard.complete_status,
  consult_list: skinSections,
  consultation_text: text({ en: 'Answer one section, and we can recommend products.' }),
  close_buttonConnection: picture('section-close'),
  consultation_subtitle: text({ en: 'Your result' }),
  recommendation_list: [
    followUp(sectionNames.focusAreas, 'section-goals', 'SkinGoals'),
    followUp(text({ en: 'Recommended products' }), 'section-products', 'SkinRecommendation'),
  ],
  consultation_title_time: null,
  consultation_buttons: [button(text({ en: 'Begin' }))],
  continue_consultation: button(text({ en: 'Continue' })),
  revisit_consultation: button(text({ en: 'Go through it again' })),
}
