/*
 * Supplies the texts and the header picture for a page that sums up sessions done without a
 * routine. A header and an alert text each come in a singular and a plural form, and each of these
 * keeps a $1 for the number.
 */
import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'

export const all_corvessa_offline_sessions_summary_page = {
  title: text({
    en: 'Sessions without a routine',
    es: 'Sesiones sin rutina',
    fr: 'Séances sans routine',
    de: 'Sitzungen ohne Routine',
    ja: 'ルーティン以外のセッション',
    'zh-chs': '未使用护理程序的护理',
  }),
  header_background_imageConnection: picture('usage-offline'),
  header: text({
    en: '$1 sessions',
    es: '$1 sesiones',
    fr: '$1 séances',
    de: '$1 Sitzungen',
    ja: '$1回のセッション',
    'zh-chs': '$1 次护理',
  }),
  single_offline_session_header: text({
    en: '$1 session',
    es: '$1 sesión',
    fr: '$1 séance',
    de: '$1 Sitzung',
    ja: '$1回のセッション',
    'zh-chs': '$1 次护理',
  }),
  offline_session_label: text({
    en: 'Session with the device',
    es: 'Sesión con el dispositivo',
    fr: 'Séance avec l’appareil',
    de: 'Sitzung mit dem Gerät',
    ja: 'デバイスを使ったセッション',
    'zh-chs': '使用仪器的护理',
  }),
  single_alert_text: text({
    en: '$1\u00a0movement alert',
    es: '$1\u00a0aviso de movimiento',
    fr: '$1\u00a0alerte de mouvement',
    de: '$1\u00a0Bewegungshinweis',
    ja: '動きのお知らせ$1件',
    'zh-chs': '$1 条移动提示',
  }),
  alerts_text: text({
    en: '$1\u00a0movement alerts',
    es: '$1\u00a0avisos de movimiento',
    fr: '$1\u00a0alertes de mouvement',
    de: '$1\u00a0Bewegungshinweise',
    ja: '動きのお知らせ$1件',
    'zh-chs': '$1 条移动提示',
  }),
}
