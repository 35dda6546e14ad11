/*
 * Holds the one line, in six languages, that points from elsewhere to a running session of the
 * body device.
 */
import { text } from '../../cms/fields.ts'

export const all_corvessa_lumbra_banner = {
  message: text({
    en: 'Your body device is at work. Follow your session here.',
    es: 'Tu dispositivo corporal está en marcha. Sigue aquí tu sesión.',
    fr: 'Votre appareil pour le corps est au travail. Suivez ici votre séance.',
    de: 'Ihr Körpergerät arbeitet. Hier können Sie Ihre Sitzung verfolgen.',
    ja: 'ボディ用デバイスが動作中です。セッションはこちらで確認できます。',
    'zh-chs': '您的身体仪器正在运行。点此查看护理过程。',
  }),
}
