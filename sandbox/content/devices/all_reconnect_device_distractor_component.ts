/*
 * Holds the title and the single instruction shown when the connection to a device is lost, in six
 * languages, each written through text.
 */
import { text } from '../../cms/fields.ts'

export const all_reconnect_device_distractor_component = {
  title: text({
    en: 'Connection lost',
    es: 'Conexión perdida',
    fr: 'Connexion perdue',
    de: 'Verbindung verloren',
    ja: '接続が切れました',
    'zh-chs': '连接已断开',
  }),
  instructions: text({
    en: 'Bring your device close to your phone.',
    es: 'Acerca el dispositivo al teléfono.',
    fr: 'Rapprochez votre appareil du téléphone.',
    de: 'Halten Sie Ihr Gerät nah an Ihr Handy.',
    ja: 'デバイスをスマートフォンに近づけてください。',
    'zh-chs': '请将设备靠近手机。',
  }),
}
