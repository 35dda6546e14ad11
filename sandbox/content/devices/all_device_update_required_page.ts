/*
 * Holds the words and pictures of the page that asks for a firmware update before a device can be
 * used with the app. The headline, the button and the cloud are common to both devices. The
 * instructions and the device picture come in a pair, with the prefix glisane_ or corvessa_ to
 * tell them apart.
 */
import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'

/**
 * The instructions name the device in the text itself and have no placeholder, so a further device
 * needs its own pair of keys. The title is a plain string without translations.
 */
export const all_device_update_required_page = {
  title: 'A device needs new firmware',
  headline: text({
    en: 'Your device needs an update',
    es: 'Tu dispositivo necesita una actualización',
    fr: 'Votre appareil a besoin d’une mise à jour',
    de: 'Ihr Gerät braucht ein Update',
    ja: 'デバイスの更新が必要です',
    'zh-chs': '您的仪器需要更新',
  }),
  glisane_instructions: text({
    en: 'To use it with the app, please give your Glisane its new software.',
    es: 'Para usarlo con la app, instala el nuevo software de tu Glisane.',
    fr: 'Pour l’utiliser avec l’application, installez le nouveau logiciel de votre Glisane.',
    de: 'Damit es mit der App funktioniert, braucht Ihr Glisane die neue Software.',
    ja: 'アプリで使うには、Glisaneのソフトウェアを更新してください。',
    'zh-chs': '要在应用中使用，请更新您的 Glisane 软件。',
  }),
  corvessa_instructions: text({
    en: 'To use it with the app, please give your Corvessa its new software.',
    es: 'Para usarlo con la app, instala el nuevo software de tu Corvessa.',
    fr: 'Pour l’utiliser avec l’application, installez le nouveau logiciel de votre Corvessa.',
    de: 'Damit es mit der App funktioniert, braucht Ihr Corvessa die neue Software.',
    ja: 'アプリで使うには、Corvessaのソフトウェアを更新してください。',
    'zh-chs': '要在应用中使用，请更新您的 Corvessa 软件。',
  }),
  update_button_text: text({
    en: 'Update your device',
    es: 'Actualizar el dispositivo',
    fr: 'Mettre l’appareil à jour',
    de: 'Gerät aktualisieren',
    ja: 'デバイスを更新',
    'zh-chs': '更新仪器',
  }),
  // The app tints it.
  cloud_imageConnection: picture('icon-cloud'),
  glisane_imageConnection: picture('device-glisane'),
  corvessa_imageConnection: picture('device-corvessa'),
}
