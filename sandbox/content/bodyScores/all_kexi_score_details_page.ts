/*
 * Holds just the title of the score's page, in six languages.
 */
import { text } from '../../cms/fields.ts'

export const all_kexi_score_details_page = {
  title: text({
    en: 'Kexi score',
    es: 'Puntuación Kexi',
    fr: 'Score Kexi',
    de: 'Kexi Score',
    ja: 'Kexiスコア',
    'zh-chs': 'Kexi 评分',
  }),
}
