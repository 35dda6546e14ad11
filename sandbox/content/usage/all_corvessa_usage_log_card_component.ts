/*
 * Names what a usage log card can list: sessions without a routine and three routines, with the
 * nouns for counting sessions.
 */
import { text } from '../../cms/fields.ts'

/**
 * The session nouns hold no $1, so the number has to be joined to them outside these texts.
 * Singular and plural must both stay, though Japanese and Chinese write them alike.
 */
export const all_corvessa_usage_log_card_component = {
  offline_sessions_title: text({
    en: 'Sessions without a routine',
    es: 'Sesiones sin rutina',
    fr: 'Séances sans routine',
    de: 'Sitzungen ohne Routine',
    ja: 'ルーティン以外のセッション',
    'zh-chs': '未使用护理程序的护理',
  }),
  restore_routine_name: text({
    en: 'Restore',
    es: 'Restaurar',
    fr: 'Restaurer',
    de: 'Ausgleichen',
    ja: 'リストア',
    'zh-chs': '修护',
  }),
  revitalize_routine_name: text({
    en: 'Revitalize',
    es: 'Revitalizar',
    fr: 'Revitaliser',
    de: 'Beleben',
    ja: 'リバイタライズ',
    'zh-chs': '焕活',
  }),
  recover_routine_name: text({
    en: 'Recover',
    es: 'Recuperar',
    fr: 'Récupérer',
    de: 'Erholen',
    ja: 'リカバー',
    'zh-chs': '恢复',
  }),
  session_string: text({
    en: 'session',
    es: 'sesión',
    fr: 'séance',
    de: 'Sitzung',
    ja: '回',
    'zh-chs': '次护理',
  }),
  sessions_string: text({
    en: 'sessions',
    es: 'sesiones',
    fr: 'séances',
    de: 'Sitzungen',
    ja: '回',
    'zh-chs': '次护理',
  }),
}
