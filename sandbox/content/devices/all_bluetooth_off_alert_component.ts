/*
 * Supplies the alert shown when Bluetooth is off: why it is needed, a way to the settings, and a
 * way to go on regardless.
 */
import { text } from '../../cms/fields.ts'

/**
 * The message asks people to turn Bluetooth on in the phone's settings, so it has to agree with
 * the settings button. The label for trying anyway promises an attempt, not a connection, and
 * translations should keep that difference.
 */
export const all_bluetooth_off_alert_component = {
  title: text({
    en: 'Bluetooth is off',
    es: 'El Bluetooth está apagado',
    fr: 'Le Bluetooth est désactivé',
    de: 'Bluetooth ist aus',
    ja: 'Bluetoothがオフです',
    'zh-chs': '蓝牙已关闭',
  }),
  message: text({
    en: 'Pelto reaches your device over Bluetooth. Please switch it on in your phone’s settings.',
    es: 'Pelto se conecta con tu dispositivo por Bluetooth. Actívalo en los ajustes del teléfono.',
    fr: 'Pelto communique avec votre appareil en Bluetooth. Activez-le dans les réglages du téléphone.',
    de: 'Pelto erreicht Ihr Gerät über Bluetooth. Bitte schalten Sie es in den Einstellungen Ihres Handys ein.',
    ja: 'PeltoはBluetoothでデバイスと通信します。スマートフォンの設定でオンにしてください。',
    'zh-chs': 'Pelto 通过蓝牙连接您的仪器。请在手机设置中打开蓝牙。',
  }),
  settings_button_text: text({
    en: 'Settings',
    es: 'Ajustes',
    fr: 'Réglages',
    de: 'Einstellungen',
    ja: '設定を開く',
    'zh-chs': '打开设置',
  }),
  try_anyway_button_text: text({
    en: 'Try anyway',
    es: 'Intentar de todos modos',
    fr: 'Essayer quand même',
    de: 'Trotzdem versuchen',
    ja: 'このまま試す',
    'zh-chs': '仍然尝试',
  }),
}
