/*
 * Supplies the alert for a charging check that got no answer from the device, with a single button
 * to repeat it.
 */
import { text } from '../../cms/fields.ts'
import { words } from '../shared/words.ts'

/**
 * The message says that the state of charging is unknown, not that the device is off its charger.
 * Keep that distinction in translations, since the advice is to move closer, not to plug it in.
 */
export const all_charging_check_failed_alert_component = {
  title: text({
    en: 'Your device did not answer',
    es: 'Tu dispositivo no responde',
    fr: 'Votre appareil ne répond pas',
    de: 'Ihr Gerät antwortet nicht',
    ja: 'デバイスが応答しません',
    'zh-chs': '仪器没有响应',
  }),
  message: text({
    en: 'We couldn’t check whether it is on its charger. Keep it close to your phone and try again.',
    es: 'No pudimos comprobar si está en el cargador. Acércalo al teléfono e inténtalo de nuevo.',
    fr: 'Impossible de savoir s’il est en charge. Gardez-le près du téléphone et réessayez.',
    de: 'Wir konnten nicht prüfen, ob es gerade lädt. Halten Sie es nah an Ihr Handy und versuchen Sie es erneut.',
    ja: '充電中かどうかを確認できませんでした。スマートフォンに近づけて、もう一度お試しください。',
    'zh-chs': '无法确认仪器是否正在充电。请将其靠近手机后重试。',
  }),
  retry_button_text: words.tryAgain,
}
