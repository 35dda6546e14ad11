/*
 * Builds the account page as one object in which each translated text carries its own languages,
 * so the structure of the page is written once. Shared wording comes from the words and documents
 * modules, which keeps a menu label here the same as the text used elsewhere. The menu entries go
 * through a helper that fills in the flags, and their order in the list is the order of the data.
 * Everything is put together when the module loads.
 */
import { type Localized, text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'
import { documents } from '../shared/documents.ts'
import { words } from '../shared/words.ts'

/**
 * The defaults come before the spread of rest, so a flag given by the caller wins and a flag left
 * out keeps its default. The newsletter entry passes only enabled: false and ends with
 * login_required false, enabled false and is_external_link false. The country entry passes nothing
 * and stays enabled and open without signing in.
 */
const option = (
  accessibility_label: string,
  navigation_reference: string,
  option_label: Localized,
  rest: { login_required?: boolean; enabled?: boolean; is_external_link?: boolean } = {},
) => ({
  accessibility_label,
  option_label,
  navigation_reference,
  login_required: false,
  enabled: true,
  is_external_link: false,
  ...rest,
})

/**
 * Spread into four entries, each of which gets its own copy of the flag.
 */
const forMembers = { login_required: true }
/**
 * Goes with references that are document paths, such as documents/contact, while the other entries
 * name a screen, such as AccountSettings. Change the flag and the reference together.
 */
const onTheWeb = { is_external_link: true }

/** The account page with the ways to all that belongs to an account. */
export const all_account_page = {
  title: words.account,
  sign_in_message: text({
    en: 'Sign in to see your devices and orders, and to decide what we may do with your data.',
    es: 'Inicia sesión para ver tus dispositivos y pedidos, y para decidir qué podemos hacer con tus datos.',
    fr: 'Connectez-vous pour voir vos appareils et vos commandes, et pour décider de l’usage de vos données.',
    de: 'Melden Sie sich an, um Ihre Geräte und Bestellungen zu sehen und über Ihre Daten zu entscheiden.',
    ja: 'サインインすると、デバイスやご注文の確認、データの取り扱いの設定ができます。',
    'zh-chs': '登录后可查看您的仪器和订单，并决定我们如何使用您的数据。',
  }),
  sign_up_label: words.createAccount,
  sign_in_label: words.signIn,
  account_default_imageConnection: picture('avatar'),
  account_id_label: text({
    en: 'Account number',
    es: 'Número de cuenta',
    fr: 'Numéro de compte',
    de: 'Kontonummer',
    ja: 'アカウント番号',
    'zh-chs': '账户编号',
  }),
  option_list: [
    option(
      'account-information',
      'AccountInformation',
      text({
        en: 'Account information',
        es: 'Datos de la cuenta',
        fr: 'Informations du compte',
        de: 'Kontodaten',
        ja: 'アカウント情報',
        'zh-chs': '账户信息',
      }),
      forMembers,
    ),
    option('account-settings', 'AccountSettings', words.accountSettings, forMembers),
    option('privacy', 'Privacy', words.privacy, forMembers),
    option('manage-my-data', 'ManageMyData', words.manageMyData, forMembers),
    option(
      'country-and-language',
      'ProfileMarketSelector',
      text({
        en: 'Country and language',
        es: 'País e idioma',
        fr: 'Pays et langue',
        de: 'Land und Sprache',
        ja: '国・地域と言語',
        'zh-chs': '国家/地区和语言',
      }),
    ),
    option(
      'newsletter',
      'Newsletter',
      text({
        en: 'Newsletter',
        es: 'Boletín',
        fr: 'Infolettre',
        de: 'Newsletter',
        ja: 'メールマガジン',
        'zh-chs': '电子报',
      }),
      { enabled: false },
    ),
    option('help-and-contact', 'documents/contact', documents.contact.title, onTheWeb),
    option('terms-of-use', 'documents/terms-of-use', words.termsOfUse, onTheWeb),
  ],
  sign_out_label: text({
    en: 'Sign out',
    es: 'Cerrar sesión',
    fr: 'Se déconnecter',
    de: 'Abmelden',
    ja: 'サインアウト',
    'zh-chs': '退出登录',
  }),
  sign_out_reference: 'PreSignIn',
  app_label: '© Orvanta',
  app_version: null,
  app_powered_by: text({
    en: 'Device engine {version}',
    es: 'Motor de dispositivos {version}',
    fr: 'Moteur des appareils {version}',
    de: 'Gerätesoftware {version}',
    ja: 'デバイスエンジン {version}',
    'zh-chs': '仪器引擎 {version}',
  }),
}
