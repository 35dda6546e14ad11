import type { Content } from '../cms/content.ts'

/** Texts of the error page. The screen takes the first entry that fits, so the default stays last. */
export const all_pelto_error_page: Content = [
  {
    en: {
      title: 'Pelto error page',
      error_types: [
        {
          error_type: 'ERROR_404',
          error_title: 'Something went wrong',
          error_message: 'This is on our end, not yours. We’re working on it.',
          button_label: 'Refresh',
        },
        {
          error_type: 'INVALID_LOCALE',
          error_title: 'Not available here yet',
          error_message: 'We have nothing to show for this market and language.',
          button_label: 'Choose a market',
        },
        {
          error_type: 'DEFAULT_ERROR',
          error_title: 'Something went wrong',
          error_message: 'Please check your connection and refresh the page.',
          button_label: 'Refresh',
        },
      ],
    },
    es: {
      error_types: [
        {
          error_title: 'Algo ha salido mal',
          error_message: 'El problema es nuestro, no tuyo. Ya estamos trabajando en ello.',
          button_label: 'Actualizar',
        },
        {
          error_title: 'Aún no disponible aquí',
          error_message: 'No tenemos contenido para este mercado e idioma.',
          button_label: 'Elegir un mercado',
        },
        {
          error_title: 'Algo ha salido mal',
          error_message: 'Comprueba tu conexión y actualiza la página.',
          button_label: 'Actualizar',
        },
      ],
    },
    fr: {
      error_types: [
        {
          error_title: 'Un problème est survenu',
          error_message: 'Le problème vient de nous, pas de vous. Nous y travaillons.',
          button_label: 'Actualiser',
        },
        {
          error_title: 'Pas encore disponible ici',
          error_message: 'Nous n’avons aucun contenu pour ce marché et cette langue.',
          button_label: 'Choisir un marché',
        },
        {
          error_title: 'Un problème est survenu',
          error_message: 'Vérifiez votre connexion, puis actualisez la page.',
          button_label: 'Actualiser',
        },
      ],
    },
    ja: {
      error_types: [
        {
          error_title: '問題が発生しました',
          error_message: 'こちら側の不具合です。ただいま対応しています。',
          button_label: '再読み込み',
        },
        {
          error_title: 'まだご利用いただけません',
          error_message: 'この地域と言語で表示できる内容がありません。',
          button_label: '地域を選ぶ',
        },
        {
          error_title: '問題が発生しました',
          error_message: '通信状況をご確認のうえ、もう一度読み込んでください。',
          button_label: '再読み込み',
        },
      ],
    },
    'zh-chs': {
      error_types: [
        {
          error_title: '出了点问题',
          error_message: '问题出在我们这边，正在处理中。',
          button_label: '刷新',
        },
        {
          error_title: '此处暂不可用',
          error_message: '该市场和语言暂无可显示的内容。',
          button_label: '选择市场',
        },
        {
          error_title: '出了点问题',
          error_message: '请检查网络连接，然后刷新页面。',
          button_label: '刷新',
        },
      ],
    },
    de: {
      error_types: [
        {
          error_title: 'Etwas ist schiefgelaufen',
          error_message: 'Der Fehler liegt bei uns, nicht bei Ihnen. Wir arbeiten bereits daran.',
          button_label: 'Aktualisieren',
        },
        {
          error_title: 'Hier noch nicht verfügbar',
          error_message: 'Für dieses Land und diese Sprache gibt es noch keine Inhalte.',
          button_label: 'Land und Sprache auswählen',
        },
        {
          error_title: 'Etwas ist schiefgelaufen',
          error_message: 'Bitte prüfen Sie Ihre Internetverbindung und laden Sie die Seite neu.',
          button_label: 'Aktualisieren',
        },
      ],
    },
  },
]
