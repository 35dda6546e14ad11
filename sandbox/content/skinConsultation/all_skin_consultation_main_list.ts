/*
 * Describes the start page of the skin consultation: a greeting with progress, the list of
 * sections, the buttons and two links to the results. The sections come straight from skinSections
 * and the two status texts from the wellness dashboard, so a change there shows here as well. Two
 * small helpers give the links and the buttons their common shape. The buttons for beginning,
 * continuing and going through it again differ in their title alone.
 */
import { type Localized, text } from '../../cms/fields.ts'
import { type PictureName, picture } from '../../pictures/index.ts'
import { all_wellness_consultation_dashboard } from '../consultations/all_wellness_consultation_dashboard.ts'
import { words } from '../shared/words.ts'
import { sectionNames, skinSections } from './skinSections.ts'

/**
 * Makes one row below the result heading. The picture name is checked by the compiler, but
 * navigation_key is a plain string, so a misspelled one such as SkinGoal would still compile. The
 * arrow is the light one, while the buttons use section-chevron.
 */
const followUp = (list_title: Localized, image: PictureName, navigation_key: string) => ({
  list_title,
  navigation_key,
  list_imgConnection: picture(image),
  list_arrowConnection: picture('section-chevron-light'),
})

/** The button below the sections; its time is that of all of them. */
const button = (consultation_title: Localized) => ({
  consultation_title,
  consultation_time: text({
    en: '6 min',
    es: '6 min',
    fr: '6 min',
    de: '6 Min.',
    ja: '6 分',
    'zh-chs': '6 分钟',
  }),
  consultation_arrowConnection: picture('section-chevron'),
})

/**
 * Some texts repeat facts that are kept elsewhere, and nothing checks that they agree. The
 * subtitle speaks of four sections, while the list itself is skinSections; the 6 minutes are a
 * fixed text and not a sum. Whoever adds or removes a section should look at both. The title and
 * progress text in welcome_consultation are written out in all_focus_area too, so a new wording
 * belongs in both places. consultation_buttons is a list even with one button in it, whereas the
 * buttons for continuing and revisiting are single objects.
 */
export const all_skin_consultation_main_list = {
  welcome_title: words.skinConsultation,
  welcome_consultation: {
    welcome_imageConnection: picture('skin-ring-yourSkin'),
    welcome_title: text({
      en: 'Your skin profile',
      es: 'Tu perfil de piel',
      fr: 'Votre profil de peau',
      de: 'Ihr Hautprofil',
      ja: 'あなたの肌プロフィール',
      'zh-chs': '您的肌肤档案',
    }),
    progress_status: text({
      en: '{percentage}% complete',
      es: '{percentage}\u00a0% completado',
      fr: 'Terminé à {percentage}\u00a0%',
      de: 'Zu {percentage}\u00a0% fertig',
      ja: '{percentage}%完了',
      'zh-chs': '已完成 {percentage}%',
    }),
  },
  welcome_subtitle: text({
    en: 'Four short sections, and you know what your skin needs. Begin wherever you like.',
    es: 'Cuatro secciones cortas y sabrás qué necesita tu piel. Empieza por donde quieras.',
    fr: 'Quatre petites parties, et vous savez ce qu’il faut à votre peau. Commencez par celle que vous voulez.',
    de: 'Vier kurze Abschnitte, und Sie wissen, was Ihre Haut braucht. Beginnen Sie, wo Sie möchten.',
    ja: '4つの短いセクションで、肌に必要なものがわかります。どれからでもはじめられます。',
    'zh-chs': '四个简短的部分，就能了解肌肤所需。您可以从任意一个开始。',
  }),
  continue_subtitle: text({
    en: 'Well begun! The more we know, the better our advice.',
    es: '¡Buen comienzo! Cuanto más sepamos, mejor te aconsejaremos.',
    fr: 'C’est bien parti\u202f! Plus nous en savons, meilleurs sont nos conseils.',
    de: 'Gut angefangen! Je mehr wir wissen, desto besser können wir beraten.',
    ja: '順調です！くわしく答えるほど、ぴったりのアドバイスになります。',
    'zh-chs': '开头不错！我们了解得越多，建议就越准确。',
  }),
  completing_subtitle: text({
    en: 'That’s everything. Look in again when your skin or your days change.',
    es: 'Eso es todo. Vuelve cuando cambien tu piel o tus días.',
    fr: 'C’est tout. Revenez quand votre peau ou vos journées changent.',
    de: 'Das war alles. Schauen Sie wieder vorbei, wenn sich Ihre Haut oder Ihr Alltag ändert.',
    ja: 'すべて完了です。肌や生活が変わったら、また見直してみてください。',
    'zh-chs': '全部完成。肌肤或生活有变化时，欢迎再来看看。',
  }),
  progress_action: null,
  incomplete_status: all_wellness_consultation_dashboard.incomplete_status,
  complete_status: all_wellness_consultation_dashboard.complete_status,
  consult_list: skinSections,
  consultation_text: text({
    en: 'Answer one section, and we can recommend products.',
    es: 'Responde una sección y podremos recomendarte productos.',
    fr: 'Répondez à une partie, et nous pourrons vous recommander des produits.',
    de: 'Beantworten Sie einen Abschnitt, dann können wir Ihnen Produkte empfehlen.',
    ja: 'セクションをひとつ終えると、おすすめの製品をご案内できます。',
    'zh-chs': '完成一个部分后，我们就能为您推荐产品。',
  }),
  close_buttonConnection: picture('section-close-light'),
  consultation_subtitle: text({
    en: 'Your result',
    es: 'Tu resultado',
    fr: 'Votre résultat',
    de: 'Ihr Ergebnis',
    ja: 'あなたの結果',
    'zh-chs': '您的结果',
  }),
  recommendation_list: [
    followUp(sectionNames.focusAreas, 'section-goals-light', 'SkinGoals'),
    followUp(
      text({
        en: 'Recommended products',
        es: 'Productos recomendados',
        fr: 'Produits recommandés',
        de: 'Empfohlene Produkte',
        ja: 'おすすめの製品',
        'zh-chs': '推荐产品',
      }),
      'section-products-light',
      'SkinRecommendation',
    ),
  ],
  consultation_title_time: null,
  consultation_buttons: [
    button(
      text({
        en: 'Begin',
        es: 'Empezar',
        fr: 'Commencer',
        de: 'Beginnen',
        ja: 'はじめる',
        'zh-chs': '开始',
      }),
    ),
  ],
  continue_consultation: button(
    text({
      en: 'Continue',
      es: 'Continuar',
      fr: 'Continuer',
      de: 'Weiter',
      ja: '次へ',
      'zh-chs': '继续',
    }),
  ),
  revisit_consultation: button(
    text({
      en: 'Go through it again',
      es: 'Repasarlo todo',
      fr: 'Tout revoir',
      de: 'Noch einmal durchgehen',
      ja: 'もう一度見直す',
      'zh-chs': '再看一遍',
    }),
  ),
}
