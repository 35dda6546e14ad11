import { text } from '../../cms/fields.ts'
import { words } from '../shared/words.ts'
import { wellnessSections } from './wellnessSections.ts'

export const all_wellness_consultation_dashboard = {
  title: words.wellnessConsultation,
  welcome_title: null,
  welcome_subtitle: text({
    en: 'Four short sections about your days, your food, your mind and your body. Begin wherever you like.',
  }),
  progress_action: null,
  incomplete_status: text({ en: 'Still open' }),
  complete_status: text({ en: 'Done' }),
  consult_list: wellnessSections,
  regeimen_title: null,
  regeimen_subtitle: null,
  regeimen_image: null,
  insight_title: null,
  insight_subtitle: null,
  consultation_title_time: text({ en: 'Go to the questions' }),
}
