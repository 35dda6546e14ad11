import { text } from '../../cms/fields.ts'
import { words } from '../shared/words.ts'

/** Where people choose their country and language, on the first page and in their account. */
export const all_market_selection_form = {
  title: 'Market selection form',
  market_label: text({
    en: 'Country',
    es: 'País',
    fr: 'Pays',
    de: 'Land',
    ja: '国・地域',
    'zh-chs': '国家/地区',
  }),
  language_label: text({
    en: 'Language',
    es: 'Idioma',
    fr: 'Langue',
    de: 'Sprache',
    ja: '言語',
    'zh-chs': '语言',
  }),
  button_label: words.save,
}
