/*
 * Puts together the texts of the page from which the wellness sections are opened. The list in the
 * middle is not written here: consult_list is the array of wellnessSections itself, so titles,
 * times, pictures and keys are changed there and the side menu follows along. The status labels
 * and the link to the questions belong to this page alone.
 */
import { text } from '../../cms/fields.ts'
import { words } from '../shared/words.ts'
import { wellnessSections } from './wellnessSections.ts'

/**
 * The subtitle says how many sections there are and names their subjects in the order of
 * wellnessSections: lifestyle, diet, mind, body. A fifth section would need new words here in six
 * languages.
 */
export const all_wellness_consultation_dashboard = {
  title: words.wellnessConsultation,
  welcome_title: null,
  welcome_subtitle: text({
    en: 'Four short sections about your days, your food, your mind and your body. Begin wherever you like.',
    es: 'Cuatro secciones cortas sobre tus días, tu comida, tu mente y tu cuerpo. Empieza por donde quieras.',
    fr: 'Quatre petites parties sur vos journées, vos repas, votre esprit et votre corps. Commencez par celle que vous voulez.',
    de: 'Vier kurze Abschnitte über Ihren Alltag, Ihr Essen, Ihren Geist und Ihren Körper. Beginnen Sie, wo Sie möchten.',
    ja: '毎日の過ごし方、食事、こころ、からだについての4つの短いセクションです。どれからでもはじめられます。',
    'zh-chs': '四个简短的部分，分别关于您的生活、饮食、心灵和身体。您可以从任意一个开始。',
  }),
  progress_action: null,
  incomplete_status: text({
    en: 'Still open',
    es: 'Pendientes',
    fr: 'À faire',
    de: 'Noch offen',
    ja: 'これから',
    'zh-chs': '待完成',
  }),
  complete_status: text({
    en: 'Done',
    es: 'Terminadas',
    fr: 'Terminées',
    de: 'Fertig',
    ja: '完了',
    'zh-chs': '已完成',
  }),
  consult_list: wellnessSections,
  regeimen_title: null,
  regeimen_subtitle: null,
  regeimen_image: null,
  insight_title: null,
  insight_subtitle: null,
  consultation_title_time: text({
    en: 'Go to the questions',
    es: 'Ir a las preguntas',
    fr: 'Voir les questions',
    de: 'Zu den Fragen',
    ja: '質問へ進む',
    'zh-chs': '前往作答',
  }),
}
