/*
 * Supplies the title, the header above the latest awards and the challenges button of the awards
 * page. Each field is passed through text on its own, with the same six languages.
 */
import { text } from '../../cms/fields.ts'

export const all_achievements_award_summary_page = {
  title: text({
    en: 'Awards',
    es: 'Premios',
    fr: 'Récompenses',
    de: 'Auszeichnungen',
    ja: 'アワード',
    'zh-chs': '奖励',
  }),
  latest_awards_header: text({
    en: 'Your latest awards',
    es: 'Tus últimos premios',
    fr: 'Vos dernières récompenses',
    de: 'Ihre neuesten Auszeichnungen',
    ja: '最近のアワード',
    'zh-chs': '您最近获得的奖励',
  }),
  active_challenges_button_text: text({
    en: 'Choose your challenges',
    es: 'Elegir tus retos',
    fr: 'Choisir vos défis',
    de: 'Herausforderungen wählen',
    ja: 'チャレンジを選ぶ',
    'zh-chs': '选择您的挑战',
  }),
}
