/*
 * Supplies the label of a 'See all' button in six languages.
 */
import { text } from '../../cms/fields.ts'

export const all_achievements_award_group_summary_component = {
  view_all_button_text: text({
    en: 'See all',
    es: 'Ver todos',
    fr: 'Tout voir',
    de: 'Alle ansehen',
    ja: 'すべて見る',
    'zh-chs': '查看全部',
  }),
}
