import { text } from '../../cms/fields.ts'

export const all_kexi_score_history_widget_component = {
  graph_title: text({
    en: 'Your scores of the last 7 days',
    es: 'Tus puntuaciones de los últimos 7 días',
    fr: 'Vos scores des 7 derniers jours',
    de: 'Ihre Scores der letzten 7 Tage',
    ja: '過去7日間のスコア',
    'zh-chs': '最近7天的评分',
  }),
}
