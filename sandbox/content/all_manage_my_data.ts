/*
 * Builds the texts of a page with two consents to switch and two links, one for a data copy and
 * one for closing the account, in six languages. The English entry goes through option, which also
 * sets the accessibility label, key, reference and editable flag; the other five go through
 * translated, which yields words alone. Both take the same tuple and leave the radio buttons to
 * choices. A translated option has nothing but its place in the list to show which English one it
 * belongs to, so a change of order has to be made in all six languages.
 */
import type { Content } from '../cms/content.ts'

/**
 * The radio texts are optional because the two link options have none. Their order counts: the
 * text for giving consent stands third and the one for withdrawing it fourth, so swapping them
 * compiles but puts the refusal first. A tuple cannot have the fourth text without a third.
 */
type Texts = [label: string, description: string, given?: string, withdrawn?: string]

/**
 * Accepts undefined since the radio texts left over from a Texts tuple are optional. A missing or
 * empty label adds no button, and the narrowing inside the callback keeps undefined out of the
 * resulting type. Two labels give two objects in the same order; no labels give an empty array, so
 * callers can set radio_options without a check.
 */
const choices = (...labels: (string | undefined)[]) =>
  labels.flatMap(label => (label ? [{ label }] : []))

/**
 * Whatever the tuple holds after label and description becomes radio buttons. The spread of rest
 * has to stay last, because it replaces the empty defaults of key and reference. With { key:
 * 'product-news' } the option gets that key, an empty reference and editable true; with {
 * reference: '/site/documents/data-copy' } the key stays empty and editable is false. Each call
 * below passes one of the two, never both. A key set explicitly to undefined would overwrite the
 * empty string, so leave it out instead.
 */
const option = (
  accessibility_label: string,
  [label, description, ...radioLabels]: Texts,
  rest: { key?: string; reference?: string },
) => ({
  accessibility_label,
  label,
  description,
  key: '',
  editable: Boolean(rest.key),
  reference: '',
  radio_options: choices(...radioLabels),
  ...rest,
})

/**
 * Leaves accessibility_label, key, editable and reference out altogether rather than giving them
 * empty values, so these stay defined in one place, the English entry. The Spanish call turns four
 * tuples into four options: the first two get two radio buttons each, the last two an empty list.
 * Pass the tuples in the order of the English options.
 */
const translated = (...options: Texts[]) =>
  options.map(([label, description, ...radioLabels]) => ({
    label,
    description,
    radio_options: choices(...radioLabels),
  }))

/** The consents that a person can change, and what else they can ask us to do with their data. */
export const all_manage_my_data: Content = [
  {
    en: {
      title: 'Manage my data',
      options_list: [
        option(
          'news-and-offers',
          [
            'News and offers',
            'We write to you now and then about new products, and about offers that go with your devices.',
            'Yes, write to me',
            'No, thank you',
          ],
          { key: 'product-news' },
        ),
        option(
          'share-recommendations',
          [
            'Recommendations for your skin',
            'Your sponsor sees which products Pelto recommends to you, and can help you choose. They never see your photos.',
            'Share them',
            'Keep them to myself',
          ],
          { key: 'share-recommendation' },
        ),
        option(
          'data-copy',
          ['Get a copy of my data', 'A file with all that you have entered, by e-mail.'],
          { reference: '/site/documents/data-copy' },
        ),
        option(
          'close-account',
          ['Close my account', 'We delete your account and everything in it.'],
          { reference: '/site/documents/close-account' },
        ),
      ],
      button_label: 'Save my choices',
      successful_message: 'Your choices are saved.',
      error_message: 'Your choices were not saved',
      error_extra_message: 'They are still here. Please check your connection and try again.',
      retry_label: 'Try again',
      cancel_button: 'Cancel',
    },
    es: {
      title: 'Gestionar mis datos',
      options_list: translated(
        [
          'Novedades y ofertas',
          'Te escribimos de vez en cuando sobre productos nuevos y ofertas para tus dispositivos.',
          'Sí, escribidme',
          'No, gracias',
        ],
        [
          'Recomendaciones para tu piel',
          'Tu patrocinador ve qué productos te recomienda Pelto y puede ayudarte a elegir. Nunca ve tus fotos.',
          'Compartirlas',
          'No compartirlas',
        ],
        ['Obtener una copia de mis datos', 'Un archivo con todo lo que has introducido.'],
        ['Cerrar mi cuenta', 'Eliminamos tu cuenta y todo su contenido.'],
      ),
      button_label: 'Guardar',
      successful_message: 'Hemos guardado tu elección.',
      error_message: 'No se ha guardado tu elección',
      error_extra_message: 'Sigue aquí. Comprueba tu conexión e inténtalo de nuevo.',
      retry_label: 'Reintentar',
      cancel_button: 'Cancelar',
    },
    fr: {
      title: 'Gérer mes données',
      options_list: translated(
        [
          'Nouveautés et offres',
          'Nous vous écrivons de temps en temps au sujet de nouveautés et d’offres pour vos appareils.',
          'Oui, écrivez-moi',
          'Non, merci',
        ],
        [
          'Recommandations pour votre peau',
          'Votre parrain voit les produits que Pelto vous recommande et peut vous aider à choisir. Il ne voit jamais vos photos.',
          'Les partager',
          'Les garder pour moi',
        ],
        ['Obtenir une copie de mes données', 'Un fichier avec tout ce que vous avez saisi.'],
        ['Fermer mon compte', 'Nous supprimons votre compte et tout son contenu.'],
      ),
      button_label: 'Enregistrer mes choix',
      successful_message: 'Vos choix sont enregistrés.',
      error_message: 'Vos choix n’ont pas été enregistrés',
      error_extra_message: 'Ils sont toujours là. Vérifiez votre connexion et réessayez.',
      retry_label: 'Réessayer',
      cancel_button: 'Annuler',
    },
    ja: {
      title: 'データの管理',
      options_list: translated(
        [
          'お知らせと特典',
          '新製品や、お使いのデバイスに合う特典をときどきお知らせします。',
          '受け取る',
          '受け取らない',
        ],
        [
          'お肌へのおすすめ',
          '担当者がPeltoのおすすめ製品を確認し、選ぶお手伝いをします。写真は見えません。',
          '共有する',
          '共有しない',
        ],
        ['データのコピーを受け取る', '入力した内容をまとめたファイルをメールでお送りします。'],
        ['アカウントを閉じる', 'アカウントとその内容をすべて削除します。'],
      ),
      button_label: '保存する',
      successful_message: '設定を保存しました。',
      error_message: '設定を保存できませんでした',
      error_extra_message: '選択内容は残っています。接続を確認して、もう一度お試しください。',
      retry_label: 'もう一度試す',
      cancel_button: 'キャンセル',
    },
    'zh-chs': {
      title: '管理我的数据',
      options_list: translated(
        [
          '新品与优惠',
          '我们会不时向您介绍新品，以及适合您仪器的优惠。',
          '愿意接收',
          '不用了，谢谢',
        ],
        [
          '肌肤产品推荐',
          '您的推荐人可以看到 Pelto 为您推荐的产品并协助您选择，但看不到您的照片。',
          '分享',
          '不分享',
        ],
        ['获取我的数据副本', '我们会通过电子邮件发送包含您所填信息的文件。'],
        ['注销账户', '我们会删除您的账户及其中的所有内容。'],
      ),
      button_label: '保存我的选择',
      successful_message: '您的选择已保存。',
      error_message: '您的选择未能保存',
      error_extra_message: '您的选择仍在这里。请检查网络连接后重试。',
      retry_label: '重试',
      cancel_button: '取消',
    },
    de: {
      title: 'Meine Daten verwalten',
      options_list: translated(
        [
          'Neuheiten und Angebote',
          'Wir schreiben Ihnen ab und zu über neue Produkte und über Angebote zu Ihren Geräten.',
          'Ja, gerne',
          'Nein, danke',
        ],
        [
          'Empfehlungen für Ihre Haut',
          'Ihr Sponsor sieht, welche Produkte Pelto Ihnen empfiehlt, und kann Sie beraten. Ihre Fotos sieht er nie.',
          'Empfehlungen teilen',
          'Für mich behalten',
        ],
        ['Kopie meiner Daten erhalten', 'Eine Datei mit allem, was Sie eingegeben haben.'],
        ['Mein Konto schließen', 'Wir löschen Ihr Konto und alles, was dazugehört.'],
      ),
      button_label: 'Auswahl speichern',
      successful_message: 'Ihre Auswahl ist gespeichert.',
      error_message: 'Ihre Auswahl wurde nicht gespeichert',
      error_extra_message:
        'Sie ist noch da. Bitte prüfen Sie Ihre Verbindung und versuchen Sie es noch einmal.',
      retry_label: 'Noch einmal versuchen',
      cancel_button: 'Abbrechen',
    },
  },
]
