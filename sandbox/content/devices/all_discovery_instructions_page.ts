/*
 * Holds the words of the page that helps the user to find a device and start the search for it.
 * The title and the search button are common to both devices. The headline and the instructions
 * exist twice: the keys without a prefix are for the Glisane, and those with corvessa_ are for the
 * body device.
 */
import { text } from '../../cms/fields.ts'

/**
 * The instructions differ in where the button sits, on the front or on the handle, so the wrong
 * pair sends the user to the wrong place. The Japanese headline is the same for both devices and
 * names neither, so there the instructions alone tell them apart.
 */
export const all_discovery_instructions_page = {
  title: text({
    en: 'Find your device',
    es: 'Buscar tu dispositivo',
    fr: 'Trouver votre appareil',
    de: 'Gerät finden',
    ja: 'デバイスを探す',
    'zh-chs': '查找仪器',
  }),
  headline: text({
    en: 'Switch on your Glisane',
    es: 'Enciende tu Glisane',
    fr: 'Allumez votre Glisane',
    de: 'Schalten Sie Ihr Glisane ein',
    ja: '電源を入れましょう',
    'zh-chs': '打开您的 Glisane',
  }),
  corvessa_headline: text({
    en: 'Switch on your body device',
    es: 'Enciende tu dispositivo corporal',
    fr: 'Allumez votre appareil pour le corps',
    de: 'Schalten Sie Ihr Körpergerät ein',
    ja: '電源を入れましょう',
    'zh-chs': '打开您的身体护理仪',
  }),
  instructions: text({
    en: 'Press the button on its front until the light comes on, and keep it close to your phone.',
    es: 'Pulsa el botón frontal hasta que se encienda la luz y mantenlo cerca del teléfono.',
    fr: 'Appuyez sur le bouton à l’avant jusqu’à ce que la lumière s’allume, et gardez l’appareil près du téléphone.',
    de: 'Drücken Sie die Taste auf der Vorderseite, bis das Licht angeht, und halten Sie es nah an Ihr Handy.',
    ja: 'ライトがつくまで前面のボタンを押し、スマートフォンの近くに置いてください。',
    'zh-chs': '按住正面的按键直到指示灯亮起，并将仪器靠近手机。',
  }),
  corvessa_instructions: text({
    en: 'Press the button on its handle until the light comes on, and keep it close to your phone.',
    es: 'Pulsa el botón del mango hasta que se encienda la luz y mantenlo cerca del teléfono.',
    fr: 'Appuyez sur le bouton de la poignée jusqu’à ce que la lumière s’allume, et gardez l’appareil près du téléphone.',
    de: 'Drücken Sie die Taste am Griff, bis das Licht angeht, und halten Sie es nah an Ihr Handy.',
    ja: 'ライトがつくまで持ち手のボタンを押し、スマートフォンの近くに置いてください。',
    'zh-chs': '按住手柄上的按键直到指示灯亮起，并将仪器靠近手机。',
  }),
  connect_button_text: text({
    en: 'Search for my device',
    es: 'Buscar mi dispositivo',
    fr: 'Rechercher mon appareil',
    de: 'Mein Gerät suchen',
    ja: 'デバイスを検索',
    'zh-chs': '搜索我的仪器',
  }),
}
