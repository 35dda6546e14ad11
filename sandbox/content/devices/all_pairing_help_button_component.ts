/*
 * Holds the label of a button for pairing help and the title of the page it belongs to, in six
 * languages.
 */
import { text } from '../../cms/fields.ts'

export const all_pairing_help_button_component = {
  help_page_title: text({
    en: 'Pairing help',
    es: 'Ayuda para vincular',
    fr: 'Aide à l’association',
    de: 'Hilfe beim Koppeln',
    ja: '接続のヘルプ',
    'zh-chs': '配对帮助',
  }),
  button_text: text({
    en: 'Get help with pairing',
    es: 'Ayuda para vincular',
    fr: 'Obtenir de l’aide',
    de: 'Hilfe beim Koppeln',
    ja: '接続のヘルプを見る',
    'zh-chs': '获取配对帮助',
  }),
}
