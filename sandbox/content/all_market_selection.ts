import type { Content } from '../cms/content.ts'
import { picture } from '../pictures/index.ts'

/** The first page of a new phone. */
export const all_market_selection: Content = [
  {
    en: {
      title: 'Market selection',
      header_imageConnection: picture('market-selection'),
      screen_title: 'Where are you at home?',
      screen_subtitle:
        'Products, prices and devices differ from country to country. You can change this later in your account.',
      submit_label: 'Continue',
    },
    es: {
      screen_title: '¿Dónde vives?',
      screen_subtitle:
        'Los productos, precios y dispositivos varían según el país. Podrás cambiarlo más tarde en tu cuenta.',
      submit_label: 'Continuar',
    },
    fr: {
      screen_title: 'Où habitez-vous ?',
      screen_subtitle:
        'Les produits, les prix et les appareils varient selon le pays. Vous pourrez changer ce choix dans votre compte.',
      submit_label: 'Continuer',
    },
    ja: {
      screen_title: 'お住まいの国を選んでください',
      screen_subtitle:
        '製品や価格、使えるデバイスは国によって異なります。あとからアカウントで変更できます。',
      submit_label: '次へ',
    },
    'zh-chs': {
      screen_title: '您所在的国家或地区是？',
      screen_subtitle: '产品、价格和仪器因国家或地区而异。您之后可在账户中更改。',
      submit_label: '继续',
    },
    de: {
      screen_title: 'Wo sind Sie zu Hause?',
      screen_subtitle:
        'Produkte, Preise und Geräte unterscheiden sich von Land zu Land. Sie können Ihre Auswahl später jederzeit in Ihrem Benutzerkonto ändern.',
      submit_label: 'Weiter',
    },
  },
]
