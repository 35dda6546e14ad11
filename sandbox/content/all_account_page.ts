/*
 * Holds the account page as a single entry with one block for each language. Only the English
 * block is complete: it alone has the picture, the references, the flags, the app label and the
 * version. The other blocks hold just translated texts, so the remaining fields can come only from
 * the English one. Their menu labels carry no key, which leaves the position in the list as the
 * only tie to the English entries.
 */
import type { Content } from '../cms/content.ts'
import { picture } from '../pictures/index.ts'

/**
 * The label comes second and the reference third, the other way round from the helper in
 * account/all_account_page.ts. Both are plain strings here, so swapping them compiles:
 * help-and-contact would then show documents/contact as its label and try to navigate to "Help and
 * contact". Flags in rest replace the defaults because they are spread last.
 */
const option = (
  accessibility_label: string,
  option_label: string,
  navigation_reference: string,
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
 * Marks the first four English entries; the translated lists do not repeat the flag.
 */
const forMembers = { login_required: true }
/**
 * Used for the two entries whose references are document paths instead of screen names.
 */
const onTheWeb = { is_external_link: true }
/**
 * Turns each text into an object with nothing but option_label, in the order given. The third text
 * in each list, such as "Privacidad" or "Datenschutz", belongs to the third English entry,
 * privacy. Each of the five translated lists therefore needs exactly eight texts, including one
 * for the disabled newsletter in sixth place. An entry added, moved or removed in English needs
 * the same change at the same position in all five, or the labels after it end up beside the wrong
 * entries.
 */
const labels = (...texts: string[]) => texts.map(option_label => ({ option_label }))

/** The account page with the ways to all that belongs to an account. */
export const all_account_page: Content = [
  {
    en: {
      title: 'Account',
      sign_in_message:
        'Sign in to see your devices and orders, and to decide what we may do with your data.',
      sign_up_label: 'Create an account',
      sign_in_label: 'Sign in',
      account_default_imageConnection: picture('avatar'),
      account_id_label: 'Account number',
      option_list: [
        option('account-information', 'Account information', 'AccountInformation', forMembers),
        option('account-settings', 'Account settings', 'AccountSettings', forMembers),
        option('privacy', 'Privacy', 'Privacy', forMembers),
        option('manage-my-data', 'Manage my data', 'ManageMyData', forMembers),
        option('country-and-language', 'Country and language', 'ProfileMarketSelector'),
        option('newsletter', 'Newsletter', 'Newsletter', { enabled: false }),
        option('help-and-contact', 'Help and contact', 'documents/contact', onTheWeb),
        option('terms-of-use', 'Terms of use', 'documents/terms-of-use', onTheWeb),
      ],
      sign_out_label: 'Sign out',
      sign_out_reference: 'PreSignIn',
      app_label: '© Orvanta',
      app_version: null,
      app_powered_by: 'Device engine {version}',
    },
    es: {
      title: 'Cuenta',
      sign_in_message:
        'Inicia sesión para ver tus dispositivos y pedidos, y para decidir qué podemos hacer con tus datos.',
      sign_up_label: 'Crear una cuenta',
      sign_in_label: 'Iniciar sesión',
      account_id_label: 'Número de cuenta',
      option_list: labels(
        'Datos de la cuenta',
        'Ajustes de la cuenta',
        'Privacidad',
        'Gestionar mis datos',
        'País e idioma',
        'Boletín',
        'Ayuda y contacto',
        'Condiciones de uso',
      ),
      sign_out_label: 'Cerrar sesión',
      app_powered_by: 'Motor de dispositivos {version}',
    },
    fr: {
      title: 'Compte',
      sign_in_message:
        'Connectez-vous pour voir vos appareils et vos commandes, et pour décider de l’usage de vos données.',
      sign_up_label: 'Créer un compte',
      sign_in_label: 'Se connecter',
      account_id_label: 'Numéro de compte',
      option_list: labels(
        'Informations du compte',
        'Réglages du compte',
        'Confidentialité',
        'Gérer mes données',
        'Pays et langue',
        'Newsletter',
        'Aide et contact',
        'Conditions d’utilisation',
      ),
      sign_out_label: 'Se déconnecter',
      app_powered_by: 'Moteur des appareils {version}',
    },
    ja: {
      title: 'アカウント',
      sign_in_message:
        'サインインすると、デバイスやご注文の確認、データの取り扱いの設定ができます。',
      sign_up_label: 'アカウントを作成',
      sign_in_label: 'サインイン',
      account_id_label: 'アカウント番号',
      option_list: labels(
        'アカウント情報',
        'アカウント設定',
        'プライバシー',
        'データの管理',
        '国・地域と言語',
        'メールマガジン',
        'ヘルプとお問い合わせ',
        '利用規約',
      ),
      sign_out_label: 'サインアウト',
      app_powered_by: 'デバイスエンジン {version}',
    },
    'zh-chs': {
      title: '账户',
      sign_in_message: '登录后可查看您的仪器和订单，并决定我们如何使用您的数据。',
      sign_up_label: '创建账户',
      sign_in_label: '登录',
      account_id_label: '账号',
      option_list: labels(
        '账户信息',
        '账户设置',
        '隐私',
        '管理我的数据',
        '国家/地区和语言',
        '电子报',
        '帮助与联系',
        '使用条款',
      ),
      sign_out_label: '退出登录',
      app_powered_by: '仪器引擎 {version}',
    },
    de: {
      title: 'Konto',
      sign_in_message:
        'Melden Sie sich an, um Ihre Geräte und Bestellungen zu sehen und über Ihre Daten zu entscheiden.',
      sign_up_label: 'Benutzerkonto erstellen',
      sign_in_label: 'Anmelden',
      account_id_label: 'Kontonummer',
      option_list: labels(
        'Kontodaten',
        'Kontoeinstellungen',
        'Datenschutz',
        'Meine Daten verwalten',
        'Land und Sprache',
        'Newsletter',
        'Hilfe und Kontakt',
        'Nutzungsbedingungen',
      ),
      sign_out_label: 'Abmelden',
      app_powered_by: 'Geräte-Engine {version}',
    },
  },
]
