/*
 * Holds the words and pictures of the alert for a device that is not connected. One headline
 * serves both kinds of device, while the instructions and the power picture come in a version for
 * each.
 */
import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'

/**
 * Built once and used under both headline and corvessa_headline, so an edit here changes both.
 */
const headline = text({
  en: 'Not connected',
  es: 'Sin conexión',
  fr: 'Non connecté',
  de: 'Nicht verbunden',
  ja: '接続されていません',
  'zh-chs': '未连接',
})

/**
 * The title is a plain string, not translated like the other words. The two instructions differ in
 * the gesture, a press against a long hold on the middle of the control, so one cannot stand in
 * for the other.
 */
export const all_device_disconnected_alert_component = {
  title: 'Device disconnected',
  headline,
  corvessa_headline: headline,
  instructions: text({
    en: 'Press the button on the handle to switch your device on, and keep it close to your phone.',
    es: 'Pulsa el botón del mango para encender el dispositivo y mantenlo cerca del teléfono.',
    fr: 'Appuyez sur le bouton du manche pour allumer l’appareil et gardez-le près du téléphone.',
    de: 'Drücken Sie den Knopf am Griff, um Ihr Gerät einzuschalten, und halten Sie es nah an Ihr Handy.',
    ja: 'ハンドルのボタンを押してデバイスの電源を入れ、スマートフォンに近づけてください。',
    'zh-chs': '请按下手柄上的按钮开启仪器，并将其靠近手机。',
  }),
  corvessa_instructions: text({
    en: 'Hold the middle of the control on the handle until your device wakes, and keep it close to your phone.',
    es: 'Mantén pulsado el centro del control del mango hasta que el dispositivo se encienda y acércalo al teléfono.',
    fr: 'Maintenez le centre de la commande du manche jusqu’à ce que l’appareil s’allume, près du téléphone.',
    de: 'Halten Sie die Mitte der Taste am Griff gedrückt, bis Ihr Gerät angeht, und halten Sie es nah an Ihr Handy.',
    ja: 'ハンドルのボタンの中央を電源が入るまで長押しし、スマートフォンに近づけてください。',
    'zh-chs': '请长按手柄按键中央直至仪器开启，并将其靠近手机。',
  }),
  glisane_power_imageConnection: picture('power-glisane'),
  corvessa_power_imageConnection: picture('power-corvessa'),
}
