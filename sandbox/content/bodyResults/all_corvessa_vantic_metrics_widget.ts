/*
 * Names the live figures of a session: a title and three labels, in six languages. The texts have
 * no placeholder, so a figure has to be shown beside its label and cannot stand within it. Each
 * label speaks of a total, not of a single event.
 */
import { text } from '../../cms/fields.ts'

export const all_corvessa_vantic_metrics_widget = {
  title: text({
    en: 'Live insights',
    es: 'Datos en vivo',
    fr: 'Données en direct',
    de: 'Live-Werte',
    ja: 'ライブデータ',
    'zh-chs': '实时数据',
  }),
  total_comfort_events_label: text({
    en: 'Made gentler for your comfort',
    es: 'Suavizado para tu comodidad',
    fr: 'Adouci pour votre confort',
    de: 'Sanfter gestellt, damit es angenehm bleibt',
    ja: '快適さのための調整',
    'zh-chs': '为舒适而减弱的次数',
  }),
  total_microcurrent_adjustments_label: text({
    en: 'Microcurrent adjustments',
    es: 'Ajustes de microcorriente',
    fr: 'Réglages du microcourant',
    de: 'Anpassungen des Mikrostroms',
    ja: '微弱電流の調整',
    'zh-chs': '微电流调整',
  }),
  total_polarity_changes_label: text({
    en: 'Polarity changes',
    es: 'Cambios de polaridad',
    fr: 'Changements de polarité',
    de: 'Wechsel der Polarität',
    ja: '極性の切り替え',
    'zh-chs': '极性切换',
  }),
}
