import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'
import { words } from '../shared/words.ts'

/** The first page of a new phone. */
export const all_market_selection = {
  title: 'Market selection',
  header_imageConnection: picture('market-selection'),
  screen_title: text({
    en: 'Where are you at home?',
    es: '¿Dónde vives?',
    fr: 'Où habitez-vous\u202f?',
    de: 'Wo sind Sie zu Hause?',
    ja: 'お住まいの国・地域は？',
    'zh-chs': '您住在哪里？',
  }),
  screen_subtitle: text({
    en: 'Products, prices and devices differ from country to country. You can change this later in your account.',
    es: 'Los productos, precios y dispositivos varían según el país. Podrás cambiarlo más tarde en tu cuenta.',
    fr: 'Les produits, les prix et les appareils varient selon le pays. Vous pourrez changer ce choix dans votre compte.',
    de: 'Produkte, Preise und Geräte sind von Land zu Land verschieden. Sie können das später in Ihrem Konto ändern.',
    ja: '製品や価格、使えるデバイスは国・地域によって異なります。あとからアカウントで変更できます。',
    'zh-chs': '产品、价格和仪器因国家或地区而异。您之后可在账户中更改。',
  }),
  submit_label: words.continue,
}
