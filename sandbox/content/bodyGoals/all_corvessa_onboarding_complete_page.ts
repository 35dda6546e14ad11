/*
 * Holds the closing step of the introduction: a picture, a heading, a hint where to find things, a
 * recommendation and the button that ends it.
 */
import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'

/**
 * The two recommendation texts are halves of one sentence, with a gap between them for what is
 * recommended. Spaces at the gap belong to the texts: English ends the first half and begins the
 * second with one, Japanese and Chinese have none. Trimming them would run words together.
 */
export const all_corvessa_onboarding_complete_page = {
  title: 'Introduction of the body device: end',
  background_imageConnection: picture('onboarding-complete'),
  headline: text({
    en: 'You are all set',
    es: 'Todo listo',
    fr: 'Tout est prêt',
    de: 'Alles ist bereit',
    ja: '準備完了です',
    'zh-chs': '一切就绪',
  }),
  instructions: text({
    en: 'You find your routines, your goal and your score on the page of your device.',
    es: 'En la página de tu dispositivo encontrarás tus rutinas, tu objetivo y tu puntuación.',
    fr: 'Vous trouverez vos routines, votre objectif et votre score sur la page de votre appareil.',
    de: 'Ihre Routinen, Ihr Ziel und Ihren Score finden Sie auf der Seite Ihres Geräts.',
    ja: 'ルーティン、目標、スコアはデバイスのページで確認できます。',
    'zh-chs': '您可以在仪器页面找到护理程序、目标和评分。',
  }),
  recommendations_1: text({
    en: 'We recommend ',
    es: 'Te recomendamos rutinas para ',
    fr: 'Nous vous conseillons des routines pour ',
    de: 'Wir empfehlen Ihnen Routinen zum ',
    ja: 'おすすめは',
    'zh-chs': '我们为您推荐',
  }),
  recommendations_2: text({
    en: ' routines for you.',
    es: '.',
    fr: '.',
    de: '.',
    ja: 'のルーティンです。',
    'zh-chs': '护理程序。',
  }),
  done_button_text: text({
    en: 'Done',
    es: 'Listo',
    fr: 'Terminé',
    de: 'Fertig',
    ja: '完了',
    'zh-chs': '完成',
  }),
}
