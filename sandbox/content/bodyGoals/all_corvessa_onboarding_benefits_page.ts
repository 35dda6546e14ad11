/*
 * Gives the benefits step of the introduction its heading and skip label in six languages; the
 * title is one plain string.
 */
import { text } from '../../cms/fields.ts'

export const all_corvessa_onboarding_benefits_page = {
  title: 'Introduction of the body device: benefits',
  headline: text({
    en: 'What matters to you',
    es: 'Lo que te importa',
    fr: 'Ce qui compte pour vous',
    de: 'Was Ihnen wichtig ist',
    ja: '大切にしたいこと',
    'zh-chs': '您最在意的方面',
  }),
  skip_button_text: text({
    en: 'Skip',
    es: 'Omitir',
    fr: 'Passer',
    de: 'Überspringen',
    ja: 'スキップ',
    'zh-chs': '跳过',
  }),
}
