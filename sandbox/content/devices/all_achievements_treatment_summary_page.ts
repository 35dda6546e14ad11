/*
 * Holds the translated title of the page that sums up a treatment.
 */
import { text } from '../../cms/fields.ts'

export const all_achievements_treatment_summary_page = {
  title: text({
    en: 'Treatment summary',
    es: 'Resumen del tratamiento',
    fr: 'Bilan du soin',
    de: 'Ihre Behandlung',
    ja: 'トリートメントの結果',
    'zh-chs': '护理总结',
  }),
}
