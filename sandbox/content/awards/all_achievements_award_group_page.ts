/*
 * Supplies the heading of the page with all awards in six languages.
 */
import { text } from '../../cms/fields.ts'

export const all_achievements_award_group_page = {
  title: text({
    en: 'All awards',
    es: 'Todos los premios',
    fr: 'Toutes les récompenses',
    de: 'Alle Auszeichnungen',
    ja: 'すべてのアワード',
    'zh-chs': '全部奖励',
  }),
}
