/*
 * Explains what a high score is good for: a title, an introduction and three benefits, each in six
 * languages.
 */
import { text } from '../../cms/fields.ts'

export const all_kexi_score_benefits_widget_component = {
  title: text({
    en: 'What your score is good for',
    es: 'Para qué sirve tu puntuación',
    fr: 'À quoi sert votre score',
    de: 'Wozu Ihr Score gut ist',
    ja: 'スコアでわかること',
    'zh-chs': '评分的意义',
  }),
  message: text({
    en: 'A high score means that you use your device as it works best. Who does so can look forward to:',
    es: 'Una puntuación alta significa que usas tu dispositivo de la mejor manera. Así puedes esperar:',
    fr: 'Un score élevé signifie que vous utilisez votre appareil au mieux. Vous pouvez alors vous réjouir de\u00a0:',
    de: 'Ein hoher Score bedeutet, dass Sie Ihr Gerät so verwenden, wie es am besten wirkt. Dann dürfen Sie sich freuen auf:',
    ja: 'スコアが高いほど、デバイスを効果的に使えています。期待できること：',
    'zh-chs': '评分越高，说明您的使用方式越有效。您可以期待：',
  }),
  benefits: [
    text({
      en: 'Skin that feels cleaner',
      es: 'Una piel más limpia',
      fr: 'Une peau plus nette',
      de: 'Haut, die sich reiner anfühlt',
      ja: 'すっきりとした肌',
      'zh-chs': '更洁净的肌肤',
    }),
    text({
      en: 'A fresher look',
      es: 'Un aspecto más fresco',
      fr: 'Une mine plus fraîche',
      de: 'Ein frischeres Aussehen',
      ja: 'いきいきとした印象',
      'zh-chs': '更清新的容光',
    }),
    text({
      en: 'Care that goes further',
      es: 'Cuidados que rinden más',
      fr: 'Des soins plus efficaces',
      de: 'Pflege, die mehr bewirkt',
      ja: 'スキンケアのなじみの良さ',
      'zh-chs': '更有效的护肤',
    }),
  ],
}
