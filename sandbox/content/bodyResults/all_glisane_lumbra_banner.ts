/*
 * Holds the line that points to a running treatment of the facial device, in the same shape as the
 * banner for the body device.
 */
import { text } from '../../cms/fields.ts'

export const all_glisane_lumbra_banner = {
  message: text({
    en: 'Your facial device is at work. Follow your treatment here.',
    es: 'Tu dispositivo facial está en marcha. Sigue aquí tu tratamiento.',
    fr: 'Votre appareil pour le visage est au travail. Suivez ici votre soin.',
    de: 'Ihr Gesichtsgerät arbeitet. Hier können Sie Ihre Behandlung verfolgen.',
    ja: 'フェイス用デバイスが動作中です。トリートメントはこちらで確認できます。',
    'zh-chs': '您的面部仪器正在运行。点此查看护理过程。',
  }),
}
