/*
 * Supplies the alert for an account that cannot be reached, with advice in two steps: check the
 * connection and try again, or sign out and in on the account page.
 */
import { text } from '../../cms/fields.ts'
import { words } from '../shared/words.ts'

/**
 * The second button belongs to the second message. Its label is translated, while navigation is a
 * plain name that stays the same in each language.
 */
export const all_account_error_alert_component = {
  title: text({
    en: 'We lost touch with your account',
    es: 'No encontramos tu cuenta',
    fr: 'Votre compte ne répond pas',
    de: 'Ihr Konto antwortet nicht',
    ja: 'アカウントに接続できません',
    'zh-chs': '无法连接您的账户',
  }),
  message_one: words.checkConnection,
  message_two: text({
    en: 'If that doesn’t help, sign out on your account page and sign in again.',
    es: 'Si no funciona, cierra la sesión en la página de tu cuenta y vuelve a entrar.',
    fr: 'Si cela ne suffit pas, déconnectez-vous depuis la page de votre compte, puis reconnectez-vous.',
    de: 'Hilft das nicht, melden Sie sich auf der Seite Ihres Kontos ab und wieder an.',
    ja: '解決しない場合は、アカウント画面でサインアウトし、もう一度サインインしてください。',
    'zh-chs': '如仍未解决，请在账户页面退出后重新登录。',
  }),
  retry_button_text: words.tryAgain,
  navigation_button_text: words.account,
  navigation: 'Account',
}
