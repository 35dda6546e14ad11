/*
 * Holds the label for a treatment zone in progress, in six languages.
 */
import { text } from '../../cms/fields.ts'

export const all_treatment_zone_run_card_component = {
  running_label: text({
    en: 'Now',
    es: 'Ahora',
    fr: 'En cours',
    de: 'Jetzt',
    ja: '実行中',
    'zh-chs': '进行中',
  }),
}
