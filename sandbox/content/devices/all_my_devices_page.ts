/*
 * Holds the wording and pictures for a list of the user's devices: what shows while it is empty,
 * the button for pairing, and two blocks that introduce the devices. Sentences of its own go
 * through text in six languages, pictures are picked by name through picture, and product names
 * come from the shared words.
 */
import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'
import { words } from '../shared/words.ts'

/**
 * The learn_more fields without a prefix belong to Glisane, and those with corvessa_ repeat title,
 * sku and url for Corvessa, so change each trio together. The sku is a string because a number
 * would drop the leading zero of '01908001'.
 */
export const all_my_devices_page = {
  title: text({
    en: 'My Devices',
    es: 'Mis dispositivos',
    fr: 'Mes appareils',
    de: 'Meine Geräte',
    ja: 'マイデバイス',
    'zh-chs': '我的仪器',
  }),
  no_devices_imageConnection: picture('device-glisane'),
  no_devices_text: text({
    en: 'Your Orvanta devices will have their place here. Pair your first one, and your treatments and your progress follow.',
    es: 'Aquí estarán tus dispositivos Orvanta. Vincula el primero y verás también tus tratamientos y tu progreso.',
    fr: 'Vos appareils Orvanta auront leur place ici. Associez le premier, vos soins et vos progrès suivront.',
    de: 'Hier finden Sie künftig Ihre Geräte von Orvanta. Koppeln Sie Ihr erstes, dann folgen Ihre Behandlungen und Ihr Fortschritt.',
    ja: 'お使いのデバイスがここに表示されます。接続すると、トリートメントや記録も確認できます。',
    'zh-chs': '您的 Orvanta 仪器将显示在这里。配对第一台仪器后，即可查看您的护理和进度。',
  }),
  pair_device_button_text: text({
    en: 'Pair a device',
    es: 'Vincular un dispositivo',
    fr: 'Associer un appareil',
    de: 'Gerät koppeln',
    ja: 'デバイスを接続',
    'zh-chs': '配对仪器',
  }),
  need_help_label: text({
    en: 'Need help?',
    es: '¿Necesitas ayuda?',
    fr: 'Besoin d’aide\u00a0?',
    de: 'Brauchen Sie Hilfe?',
    ja: 'お困りですか？',
    'zh-chs': '需要帮助？',
  }),
  learn_more_active: true,
  learn_more_header: text({
    en: 'Get to know our devices',
    es: 'Conoce nuestros dispositivos',
    fr: 'Découvrez nos appareils',
    de: 'Lernen Sie unsere Geräte kennen',
    ja: 'デバイスについて詳しく',
    'zh-chs': '了解我们的仪器',
  }),
  learn_more_title: words.glisane,
  learn_more_device_sku: '01908001',
  learn_more_device_url: '/site/documents/glisane',
  corvessa_learn_more_title: words.corvessa,
  corvessa_learn_more_device_sku: '01108501',
  corvessa_learn_more_device_url: '/site/documents/corvessa',
}
