/*
 * Holds the words and backgrounds of a widget that shows the scores of the last seven days. Beside
 * the graph's title there are labels for the last score and the average, and three lines that tell
 * how long ago the last treatment was.
 */
import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'

/**
 * Today and yesterday have lines of their own, and $1 takes the number of days in the third: 3
 * gives "Days since your last treatment: 3". With the number after a colon, the European languages
 * need no separate singular. The 7 is written into graph_title, so another span of days means an
 * edit in all six languages.
 */
export const all_kexi_score_history_widget_component = {
  graph_title: text({
    en: 'Your scores of the last 7 days',
    es: 'Tus puntuaciones de los últimos 7 días',
    fr: 'Vos scores des 7 derniers jours',
    de: 'Ihre Scores der letzten 7 Tage',
    ja: '過去7日間のスコア',
    'zh-chs': '最近7天的评分',
  }),
  background_imageConnection: picture('score-week'),
  light_background_imageConnection: picture('score-week-light'),
  benefits_label: text({
    en: 'days in view',
    es: 'últimos días',
    fr: 'derniers jours',
    de: 'Tage im Blick',
    ja: '日間の記録',
    'zh-chs': '天记录',
  }),
  last_label: text({
    en: 'Last score',
    es: 'Última',
    fr: 'Dernier score',
    de: 'Letzter Score',
    ja: '前回のスコア',
    'zh-chs': '上次评分',
  }),
  average_label: text({
    en: 'Average',
    es: 'Media',
    fr: 'Moyenne',
    de: 'Schnitt',
    ja: '平均',
    'zh-chs': '平均',
  }),
  completed_today_label: text({
    en: 'Your last treatment was today',
    es: 'Tu último tratamiento fue hoy',
    fr: 'Votre dernier soin date d’aujourd’hui',
    de: 'Ihre letzte Behandlung war heute',
    ja: '前回のお手入れは今日です',
    'zh-chs': '您上次护理是今天',
  }),
  completed_yesterday_label: text({
    en: 'Your last treatment was yesterday',
    es: 'Tu último tratamiento fue ayer',
    fr: 'Votre dernier soin date d’hier',
    de: 'Ihre letzte Behandlung war gestern',
    ja: '前回のお手入れは昨日です',
    'zh-chs': '您上次护理是昨天',
  }),
  completed_days_ago_label: text({
    en: 'Days since your last treatment: $1',
    es: 'Días desde tu último tratamiento: $1',
    fr: 'Jours depuis votre dernier soin\u00a0: $1',
    de: 'Tage seit Ihrer letzten Behandlung: $1',
    ja: '前回のお手入れから$1日',
    'zh-chs': '距上次护理已有 $1 天',
  }),
}
