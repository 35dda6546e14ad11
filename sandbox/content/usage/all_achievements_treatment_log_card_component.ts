/*
 * Holds the words of a card that logs treatments, in six languages. The singular and plural alert
 * words have no place for a number, so it must be put beside them, and Japanese and Chinese use
 * one form for both.
 */
import { text } from '../../cms/fields.ts'

export const all_achievements_treatment_log_card_component = {
  accent_treatment_label: text({
    en: 'Eye treatment',
    es: 'Tratamiento de ojos',
    fr: 'Soin des yeux',
    de: 'Augenbehandlung',
    ja: '目元のトリートメント',
    'zh-chs': '眼部护理',
  }),
  regular_treatment_label: text({
    en: 'Face treatment',
    es: 'Tratamiento facial',
    fr: 'Soin du visage',
    de: 'Gesichtsbehandlung',
    ja: 'フェイストリートメント',
    'zh-chs': '面部护理',
  }),
  alert_string: text({
    en: 'alert',
    es: 'aviso',
    fr: 'alerte',
    de: 'Hinweis',
    ja: '件の通知',
    'zh-chs': '条提示',
  }),
  alerts_string: text({
    en: 'alerts',
    es: 'avisos',
    fr: 'alertes',
    de: 'Hinweise',
    ja: '件の通知',
    'zh-chs': '条提示',
  }),
}
