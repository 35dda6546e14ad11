import { text } from '../../cms/fields.ts'
import { words } from '../shared/words.ts'

/** Short words that the screens of devices and of selfies share. */
export const all_common_strings = {
  title: 'Common strings',
  cancel_string: words.cancel,
  save_string: words.save,
  try_again_string: words.tryAgain,
  retry_string: words.tryAgain,
  ok_string: text({ en: 'OK', es: 'OK', fr: 'OK', de: 'OK', ja: 'OK', 'zh-chs': '好' }),
  done_string: text({
    en: 'Done',
    es: 'Listo',
    fr: 'Terminé',
    de: 'Fertig',
    ja: '完了',
    'zh-chs': '完成',
  }),
  yes_string: text({ en: 'Yes', es: 'Sí', fr: 'Oui', de: 'Ja', ja: 'はい', 'zh-chs': '是' }),
  no_string: text({ en: 'No', es: 'No', fr: 'Non', de: 'Nein', ja: 'いいえ', 'zh-chs': '否' }),
  error_string: text({
    en: 'Error',
    es: 'Error',
    fr: 'Erreur',
    de: 'Fehler',
    ja: 'エラー',
    'zh-chs': '错误',
  }),
  unknown_string: text({
    en: 'Unknown',
    es: 'Desconocido',
    fr: 'Inconnu',
    de: 'Unbekannt',
    ja: '不明',
    'zh-chs': '未知',
  }),
  undefined_string: text({
    en: 'Not named',
    es: 'Sin nombre',
    fr: 'Sans nom',
    de: 'Ohne Namen',
    ja: '名称なし',
    'zh-chs': '未命名',
  }),
  area_string: text({
    en: 'area',
    es: 'zona',
    fr: 'zone',
    de: 'Bereich',
    ja: '部位',
    'zh-chs': '个部位',
  }),
  areas_string: text({
    en: 'areas',
    es: 'zonas',
    fr: 'zones',
    de: 'Bereiche',
    ja: '部位',
    'zh-chs': '个部位',
  }),
  session_string: text({
    en: 'session',
    es: 'sesión',
    fr: 'séance',
    de: 'Sitzung',
    ja: '回',
    'zh-chs': '次',
  }),
  sessions_string: text({
    en: 'sessions',
    es: 'sesiones',
    fr: 'séances',
    de: 'Sitzungen',
    ja: '回',
    'zh-chs': '次',
  }),
  minute_string: text({
    en: 'minute',
    es: 'minuto',
    fr: 'minute',
    de: 'Minute',
    ja: '分',
    'zh-chs': '分钟',
  }),
  minutes_string: text({
    en: 'minutes',
    es: 'minutos',
    fr: 'minutes',
    de: 'Minuten',
    ja: '分',
    'zh-chs': '分钟',
  }),
  minutes_short_string: text({
    en: 'min',
    es: 'min',
    fr: 'min',
    de: 'Min.',
    ja: '分',
    'zh-chs': '分钟',
  }),
  second_string: text({
    en: 'second',
    es: 'segundo',
    fr: 'seconde',
    de: 'Sekunde',
    ja: '秒',
    'zh-chs': '秒',
  }),
  seconds_string: text({
    en: 'seconds',
    es: 'segundos',
    fr: 'secondes',
    de: 'Sekunden',
    ja: '秒',
    'zh-chs': '秒',
  }),
}

/**
 * The library of treatments, that of routines and the usage summary ask for it by this name, and so
 * does the checkout, which needs a word more and has a name of its own for another.
 */
export const all_Common_Strings = {
  ...all_common_strings,
  cancel: words.cancel,
  update_string: text({
    en: 'Update',
    es: 'Actualizar',
    fr: 'Mettre à jour',
    de: 'Aktualisieren',
    ja: '更新する',
    'zh-chs': '更新',
  }),
}
