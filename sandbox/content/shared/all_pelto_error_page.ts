/*
 * Lists what to show for each kind of error, with a title, a message and a button label, and for
 * most kinds a header and a picture. Entries are told apart by the `error_type` string, which a
 * reader has to match exactly. `INVALID_LOCALE` has neither `error_header` nor
 * `error_imageConnection`, so code that reads the list must cope with both being absent. The
 * button labels only name an action, refreshing, trying again or choosing a market; what a press
 * does is decided by the reader. The page's own title is a plain string rather than a `text`
 * value, so it has no translations.
 */
import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'
import { words } from './words.ts'

/**
 * Serves as title and header of `ERROR_404`, but only as title of `DEFAULT_ERROR`. The default's
 * header says "No connection" instead, because the shop shows that header to a phone without a
 * network. A reader that shows titles therefore gets the general wording for the same entry, and
 * rewording this constant leaves the shop's offline heading as it is.
 */
const somethingWentWrong = text({
  en: 'Something went wrong',
  es: 'Algo salió mal',
  fr: 'Un problème est survenu',
  de: 'Etwas ist schiefgelaufen',
  ja: '問題が発生しました',
  'zh-chs': '出了点问题',
})

/**
 * Fills both title and header of `ERROR_401`, so the heading is the same whichever of the two
 * fields a reader shows. The message below it explains that the sign-in has run out and sends the
 * user to the account, though the button itself says to try again.
 */
const signedOut = text({
  en: 'You’re signed out',
  es: 'Has salido de tu cuenta',
  fr: 'Vous êtes déconnecté',
  de: 'Sie sind abgemeldet',
  ja: 'サインアウトしました',
  'zh-chs': '您已退出登录',
})

/**
 * Title and header of `ERROR_MAINTENANCE` alike. It promises a return without naming a time, as
 * does the message under it, so the entry fits a pause of any short length without being edited.
 */
const backSoon = text({
  en: 'Back in a moment',
  es: 'Volvemos enseguida',
  fr: 'De retour bientôt',
  de: 'Gleich wieder da',
  ja: 'まもなく再開します',
  'zh-chs': '马上回来',
})

/**
 * Texts of the error page. The screen takes the first one that fits, so the default stays last. The
 * shop shows the header in place of the title, and takes the default for a phone without a network.
 */
export const all_pelto_error_page = {
  title: 'Pelto error page',
  error_types: [
    {
      error_type: 'ERROR_404',
      error_title: somethingWentWrong,
      error_header: somethingWentWrong,
      error_imageConnection: picture('error-404'),
      error_message: text({
        en: 'This is on our end, not yours. We’re working on it.',
        es: 'El problema es nuestro, no tuyo. Ya estamos trabajando en ello.',
        fr: 'Le problème vient de nous, pas de vous. Nous y travaillons.',
        de: 'Der Fehler liegt bei uns, nicht bei Ihnen. Wir arbeiten schon daran.',
        ja: 'こちら側の不具合です。ただいま対応しています。',
        'zh-chs': '问题出在我们这边，我们正在处理。',
      }),
      button_label: words.refresh,
    },
    {
      error_type: 'INVALID_LOCALE',
      error_title: text({
        en: 'Not available here yet',
        es: 'Aún no disponible aquí',
        fr: 'Pas encore disponible ici',
        de: 'Hier noch nicht verfügbar',
        ja: 'まだご利用いただけません',
        'zh-chs': '此处暂不可用',
      }),
      error_message: text({
        en: 'We have nothing to show for this market and language.',
        es: 'No tenemos contenido para este país e idioma.',
        fr: 'Nous n’avons aucun contenu pour ce pays et cette langue.',
        de: 'Für dieses Land und diese Sprache gibt es noch keine Inhalte.',
        ja: 'この国・地域と言語で表示できる内容がありません。',
        'zh-chs': '该国家/地区和语言暂无可显示的内容。',
      }),
      button_label: text({
        en: 'Choose a market',
        es: 'Elegir un país',
        fr: 'Choisir un pays',
        de: 'Land auswählen',
        ja: '国・地域を選ぶ',
        'zh-chs': '选择国家/地区',
      }),
    },
    {
      error_type: 'ERROR_401',
      error_title: signedOut,
      error_header: signedOut,
      error_imageConnection: picture('error-signed-out'),
      error_message: text({
        en: 'Your sign-in has run out. Please sign in again in your account.',
        es: 'Tu sesión ha caducado. Vuelve a iniciarla en tu cuenta.',
        fr: 'Votre session a expiré. Reconnectez-vous depuis votre compte.',
        de: 'Ihre Anmeldung ist abgelaufen. Bitte melden Sie sich im Konto neu an.',
        ja: 'サインインの有効期限が切れました。アカウントから再度サインインしてください。',
        'zh-chs': '登录已过期，请在账户中重新登录。',
      }),
      button_label: words.tryAgain,
    },
    {
      error_type: 'ERROR_MAINTENANCE',
      error_title: backSoon,
      error_header: backSoon,
      error_imageConnection: picture('error-maintenance'),
      error_message: text({
        en: 'We’re working on the shop. Please try again in a little while.',
        es: 'Estamos mejorando la tienda. Vuelve a intentarlo en un rato.',
        fr: 'Nous améliorons la boutique. Réessayez dans un petit moment.',
        de: 'Wir arbeiten gerade am Shop. Bitte versuchen Sie es in Kürze noch einmal.',
        ja: 'ショップはメンテナンス中です。しばらくしてからもう一度お試しください。',
        'zh-chs': '商店正在维护，请稍后再试。',
      }),
      button_label: words.tryAgain,
    },
    {
      error_type: 'DEFAULT_ERROR',
      error_title: somethingWentWrong,
      error_header: text({
        en: 'No connection',
        es: 'Sin conexión',
        fr: 'Pas de connexion',
        de: 'Keine Verbindung',
        ja: '接続できません',
        'zh-chs': '没有网络连接',
      }),
      error_imageConnection: picture('error-offline'),
      error_message: text({
        en: 'Please check your connection and refresh the page.',
        es: 'Comprueba tu conexión y actualiza la página.',
        fr: 'Vérifiez votre connexion, puis actualisez la page.',
        de: 'Bitte prüfen Sie Ihre Verbindung und laden Sie die Seite neu.',
        ja: '通信状況をご確認のうえ、もう一度読み込んでください。',
        'zh-chs': '请检查网络连接，然后刷新页面。',
      }),
      button_label: words.refresh,
    },
  ],
}
