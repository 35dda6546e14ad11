import { text } from '../../cms/fields.ts'

/** What the device screens say of a device's state. */
export const all_device_management_strings = {
  title: 'States of a device',
  connected_string: text({
    en: 'Connected',
    es: 'Conectado',
    fr: 'Connecté',
    de: 'Verbunden',
    ja: '接続中',
    'zh-chs': '已连接',
  }),
  last_connected_string: text({
    en: 'Last connected: $1',
    es: 'Última conexión: $1',
    fr: 'Dernière connexion\u00a0: $1',
    de: 'Zuletzt verbunden: $1',
    ja: '最終接続：$1',
    'zh-chs': '上次连接：$1',
  }),
}
