/*
 * Supplies the title and headers for the overview of one day's activity, in all six languages.
 */
import { text } from '../../cms/fields.ts'

/**
 * In the four European languages date_selector_header is a phrase left open for a date, while
 * Japanese and Chinese use a complete label.
 */
export const all_achievements_day_overview_page = {
  title: text({
    en: 'Your day',
    es: 'Tu día',
    fr: 'Votre journée',
    de: 'Ihr Tag',
    ja: '1日の記録',
    'zh-chs': '当日记录',
  }),
  date_selector_header: text({
    en: 'Activity on',
    es: 'Actividad del',
    fr: 'Activité du',
    de: 'Aktivität am',
    ja: '記録日',
    'zh-chs': '活动日期',
  }),
  treatments_header: text({
    en: 'Treatments',
    es: 'Tratamientos',
    fr: 'Soins',
    de: 'Behandlungen',
    ja: 'トリートメント',
    'zh-chs': '护理',
  }),
  corvessa_usage_header: text({
    en: 'Routines and sessions',
    es: 'Rutinas y sesiones',
    fr: 'Routines et séances',
    de: 'Routinen und Sitzungen',
    ja: 'ルーティンとセッション',
    'zh-chs': '护理程序与护理',
  }),
}
