/*
 * Labels the summary after a session and names two products to suggest below it.
 */
import { text } from '../../cms/fields.ts'

/**
 * The product numbers are strings because they begin with a zero, which a number would lose:
 * '01108801' would become 1108801.
 */
export const all_corvessa_lumbra_session_complete_page = {
  title: text({
    en: 'Your session',
    es: 'Tu sesión',
    fr: 'Votre séance',
    de: 'Ihre Sitzung',
    ja: 'あなたのセッション',
    'zh-chs': '您的护理',
  }),
  total_time_label: text({
    en: 'Total time',
    es: 'Tiempo total',
    fr: 'Durée totale',
    de: 'Gesamtzeit',
    ja: '合計時間',
    'zh-chs': '总时长',
  }),
  scrub_alerts_label: text({
    en: 'Movement alerts',
    es: 'Avisos de movimiento',
    fr: 'Alertes de mouvement',
    de: 'Bewegungshinweise',
    ja: '動きのお知らせ',
    'zh-chs': '移动提示',
  }),
  you_might_consider_title: text({
    en: 'You might like',
    es: 'Te puede gustar',
    fr: 'Vous aimerez aussi',
    de: 'Das könnte Ihnen gefallen',
    ja: 'おすすめ',
    'zh-chs': '您可能会喜欢',
  }),
  upsell_skus: ['01108801', '01109101'],
}
