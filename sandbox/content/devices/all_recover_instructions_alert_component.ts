/*
 * Holds the title, the steps and the button label that prepare a device for recovery, each step
 * being a text in six languages.
 */
import { text } from '../../cms/fields.ts'
import { words } from '../shared/words.ts'

/**
 * The instructions are an ordered list: the device goes on its charger first, then the button is
 * held until the light flashes blue, then the phone stays near. The 10 seconds are written out in
 * each language, so a new duration means six edits.
 */
export const all_recover_instructions_alert_component = {
  title: text({
    en: 'Prepare your device',
    es: 'Prepara tu dispositivo',
    fr: 'Préparez votre appareil',
    de: 'Bereiten Sie Ihr Gerät vor',
    ja: 'デバイスの準備',
    'zh-chs': '准备您的仪器',
  }),
  instructions: [
    text({
      en: 'Put your device on its charger.',
      es: 'Coloca el dispositivo en su cargador.',
      fr: 'Posez l’appareil sur son chargeur.',
      de: 'Stellen Sie Ihr Gerät auf das Ladegerät.',
      ja: 'デバイスを充電器に置きます。',
      'zh-chs': '将仪器放在充电器上。',
    }),
    text({
      en: 'Hold its button down for 10 seconds, until the light flashes blue.',
      es: 'Mantén pulsado el botón 10 segundos, hasta que la luz parpadee en azul.',
      fr: 'Maintenez le bouton enfoncé 10 secondes, jusqu’à ce que le voyant clignote en bleu.',
      de: 'Halten Sie die Taste 10 Sekunden gedrückt, bis das Licht blau blinkt.',
      ja: 'ライトが青く点滅するまで、ボタンを10秒間押し続けます。',
      'zh-chs': '按住按钮 10 秒，直到指示灯闪烁蓝光。',
    }),
    text({
      en: 'Keep it close to your phone.',
      es: 'Mantenlo cerca del teléfono.',
      fr: 'Gardez-le près de votre téléphone.',
      de: 'Lassen Sie es nah an Ihrem Handy.',
      ja: 'スマートフォンの近くに置いておきます。',
      'zh-chs': '将其靠近手机。',
    }),
  ],
  continue_button_text: words.continue,
}
