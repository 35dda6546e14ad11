/*
 * Holds the wording of an alert that stops an update when the battery is too low and offers
 * another try.
 */
import { text } from '../../cms/fields.ts'
import { words } from '../shared/words.ts'

/**
 * The message gives both the cause and the cure, since trying again helps only after charging. The
 * retry label comes from the shared words, so rewording it there changes it here too.
 */
export const all_not_charging_alert_component = {
  title: text({
    en: 'Please charge your device',
    es: 'Carga tu dispositivo',
    fr: 'Rechargez votre appareil',
    de: 'Bitte laden Sie Ihr Gerät',
    ja: 'デバイスを充電してください',
    'zh-chs': '请为仪器充电',
  }),
  message: text({
    en: 'The update needs more power than your device has left. Connect it to its charger and try again.',
    es: 'A tu dispositivo le falta batería para la actualización. Conéctalo al cargador e inténtalo de nuevo.',
    fr: 'La batterie est trop faible pour la mise à jour. Branchez l’appareil et réessayez.',
    de: 'Für das Update reicht der Akku nicht mehr. Schließen Sie Ihr Gerät an das Ladegerät an und versuchen Sie es erneut.',
    ja: 'アップデートするには電池が足りません。充電器につないで、もう一度お試しください。',
    'zh-chs': '仪器电量不足，无法更新。请接通充电器后重试。',
  }),
  retry_button_text: words.tryAgain,
}
