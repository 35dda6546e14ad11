/*
 * Gathers the texts of the skin consultation's overview: one set for somebody who has not begun,
 * one for somebody under way and a warning for leaving with unsaved answers. Titles, statuses and
 * button labels that the consultation also uses are taken from its own content, so they change
 * together, while sentences that belong to the overview are written here. The headline is the same
 * with and without progress; the subtitle and the button label are set separately for each.
 */
import { type Localized, text } from '../../cms/fields.ts'
import { phrases } from '../consultations/phrases.ts'
import { words } from '../shared/words.ts'
import { all_skin_consultation_main_list as list } from '../skinConsultation/all_skin_consultation_main_list.ts'
import { continueLabel, headTitle } from '../skinConsultation/skinSection.ts'

/** "sign_in" leads there, "none" nowhere, and any other reference to the sign-up. */
const piece = (reference: string, label: Localized) => ({ reference, label })

/**
 * The warning's authentication message is one sentence cut into four pieces, read in order: the
 * sign-in label, "or", "create an account", "to keep them." The order is the same for every
 * language, so a translation has to be worded to fit it, as the German ending "und sie behalten."
 * does. The pieces written here have no spaces at their ends, so spacing has to come from whatever
 * joins them. "Them" means the answers named in the description above, so the two texts depend on
 * each other. Keep "none" on the joining words: by the rule for references, a misspelt one would
 * lead to the sign-up.
 */
export const all_consultation_overview = {
  type: 'skin_consultation',
  title: words.skinConsultation,
  progress_title: list.welcome_consultation.welcome_title,
  // Behind the number and "% "
  progress_description: text({
    en: 'complete',
    es: 'completado',
    fr: 'terminé',
    de: 'fertig',
    ja: '完了',
    'zh-chs': '已完成',
  }),
  incomplete_title: list.incomplete_status,
  complete_title: list.complete_status,
  complete_cta_label: list.revisit_consultation.consultation_title,
  dismissible_suggestion: list.consultation_text,
  without_progress: {
    welcome_title: headTitle,
    sub_title: list.welcome_subtitle,
    further_instructions: null,
    cta_button_label: phrases.begin,
  },
  with_progress_labels: {
    welcome_title: headTitle,
    // From the first section to the last
    sub_title: text({
      en: 'Our advice follows your answers. Change them whenever your skin or your days do.',
      es: 'Nuestros consejos parten de tus respuestas. Cámbialas cuando cambien tu piel o tus días.',
      fr: 'Nos conseils suivent vos réponses. Modifiez-les quand votre peau ou vos journées changent.',
      de: 'Unser Rat folgt Ihren Antworten. Ändern Sie sie, wenn sich Ihre Haut oder Ihr Alltag ändert.',
      ja: 'アドバイスは回答に合わせて変わります。肌や生活が変わったら、回答も見直してみてください。',
      'zh-chs': '我们的建议以您的回答为准。肌肤或生活有变化时，随时可以修改。',
    }),
    recommendations_ready_message: text({
      en: 'This is what your answers tell us.',
      es: 'Esto es lo que nos dicen tus respuestas.',
      fr: 'Voici ce que nous disent vos réponses.',
      de: 'Das sagen uns Ihre Antworten.',
      ja: '回答からわかったことです。',
      'zh-chs': '您的回答告诉我们这些。',
    }),
    cta_button_label: continueLabel,
  },
  warning_modal: {
    title: text({
      en: 'Leave without keeping your answers?',
      es: '¿Salir sin guardar tus respuestas?',
      fr: 'Quitter sans garder vos réponses\u202f?',
      de: 'Gehen, ohne Ihre Antworten zu behalten?',
      ja: '回答を保存せずに終了しますか？',
      'zh-chs': '不保留回答就离开吗？',
    }),
    description: text({
      en: 'Your answers are only on this page so far. Once you leave, they are gone.',
      es: 'Por ahora tus respuestas solo están en esta página. Si sales, se pierden.',
      fr: 'Vos réponses ne sont encore que sur cette page. Si vous la quittez, elles disparaissent.',
      de: 'Ihre Antworten sind bisher nur auf dieser Seite. Wenn Sie gehen, sind sie weg.',
      ja: '回答はまだこの画面にしかありません。終了すると消えてしまいます。',
      'zh-chs': '您的回答目前只在此页面上。离开后将会消失。',
    }),
    authentication_message: [
      piece('sign_in', words.signIn),
      piece(
        'none',
        text({ en: 'or', es: 'o', fr: 'ou', de: 'oder', ja: 'または', 'zh-chs': '或' }),
      ),
      piece(
        'sign_up',
        text({
          en: 'create an account',
          es: 'crea una cuenta',
          fr: 'créez un compte',
          de: 'Konto erstellen',
          ja: 'アカウントを作成',
          'zh-chs': '创建账户',
        }),
      ),
      piece(
        'none',
        text({
          en: 'to keep them.',
          es: 'para conservarlas.',
          fr: 'pour les garder.',
          de: 'und sie behalten.',
          ja: 'すると保存できます。',
          'zh-chs': '即可保留。',
        }),
      ),
    ],
    button_label: text({
      en: 'Leave',
      es: 'Salir',
      fr: 'Quitter',
      de: 'Gehen',
      ja: '終了する',
      'zh-chs': '离开',
    }),
  },
}
