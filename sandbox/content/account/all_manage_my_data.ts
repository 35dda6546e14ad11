import { type Localized, text } from '../../cms/fields.ts'
import { words } from '../shared/words.ts'

/** A consent with its two answers, or something else to ask us for, on a page of its own. */
const option = (
  accessibility_label: string,
  texts: Record<'label' | 'description', Localized>,
  rest: { key: string; answers: Localized[] } | { reference: string },
) => ({
  accessibility_label,
  ...texts,
  key: 'key' in rest ? rest.key : '',
  editable: 'key' in rest,
  reference: 'reference' in rest ? rest.reference : '',
  radio_options: 'answers' in rest ? rest.answers.map(label => ({ label })) : [],
})

/** The consents that a person can change, and what else they can ask us to do with their data. */
export const all_manage_my_data = {
  title: words.manageMyData,
  options_list: [
    option(
      'news-and-offers',
      {
        label: text({
          en: 'News and offers',
          es: 'Novedades y ofertas',
          fr: 'Nouveautés et offres',
          de: 'Neuheiten und Angebote',
          ja: 'お知らせと特典',
          'zh-chs': '新品与优惠',
        }),
        description: text({
          en: 'We write to you now and then about new products, and about offers that go with your devices.',
          es: 'Te escribimos de vez en cuando sobre productos nuevos y ofertas para tus dispositivos.',
          fr: 'Nous vous écrivons de temps en temps au sujet de nouveautés et d’offres pour vos appareils.',
          de: 'Wir schreiben Ihnen ab und zu über neue Produkte und Angebote für Ihre Geräte.',
          ja: '新製品や、お使いのデバイスに合う特典をときどきお知らせします。',
          'zh-chs': '我们会不时向您介绍新品，以及适合您仪器的优惠。',
        }),
      },
      {
        key: 'product-news',
        answers: [
          text({
            en: 'Yes, write to me',
            es: 'Sí, con gusto',
            fr: 'Oui, écrivez-moi',
            de: 'Ja, gern',
            ja: '受け取る',
            'zh-chs': '愿意接收',
          }),
          text({
            en: 'No, thank you',
            es: 'No, gracias',
            fr: 'Non, merci',
            de: 'Nein, danke',
            ja: '受け取らない',
            'zh-chs': '不用了，谢谢',
          }),
        ],
      },
    ),
    option(
      'share-recommendations',
      {
        label: text({
          en: 'Recommendations for your skin',
          es: 'Recomendaciones para tu piel',
          fr: 'Recommandations pour votre peau',
          de: 'Empfehlungen für Ihre Haut',
          ja: 'お肌へのおすすめ',
          'zh-chs': '肌肤产品推荐',
        }),
        description: text({
          en: 'Your sponsor sees which products Pelto recommends to you, and can help you choose. They never see your photos.',
          es: 'Tu patrocinador ve qué productos te recomienda Pelto y puede ayudarte a elegir. Nunca ve tus fotos.',
          fr: 'Votre distributeur voit les produits que Pelto vous recommande et peut vous aider à choisir. Il ne voit jamais vos photos.',
          de: 'Ihr Vertriebspartner sieht, welche Produkte Pelto Ihnen empfiehlt, und kann Sie beraten. Ihre Fotos sieht er nie.',
          ja: '担当の販売員がおすすめ製品を確認し、製品選びをお手伝いします。写真は見えません。',
          'zh-chs': '您的经销商可以看到 Pelto 推荐给您的产品并协助您选择，但看不到您的照片。',
        }),
      },
      {
        key: 'share-recommendation',
        answers: [
          text({
            en: 'Share them',
            es: 'Compartirlas',
            fr: 'Les partager',
            de: 'Teilen',
            ja: '共有する',
            'zh-chs': '分享',
          }),
          text({
            en: 'Keep them to myself',
            es: 'No compartirlas',
            fr: 'Les garder pour moi',
            de: 'Für mich behalten',
            ja: '共有しない',
            'zh-chs': '不分享',
          }),
        ],
      },
    ),
    option(
      'data-copy',
      {
        label: text({
          en: 'Get a copy of my data',
          es: 'Obtener una copia de mis datos',
          fr: 'Obtenir une copie de mes données',
          de: 'Kopie meiner Daten anfordern',
          ja: 'データのコピーを受け取る',
          'zh-chs': '获取我的数据副本',
        }),
        description: text({
          en: 'A file with all that you have entered, by e-mail.',
          es: 'Un archivo con todo lo que has introducido, por correo electrónico.',
          fr: 'Un fichier avec tout ce que vous avez saisi, par courriel.',
          de: 'Eine Datei mit allem, was Sie eingegeben haben, per E-Mail.',
          ja: '入力した内容をまとめたファイルをメールでお送りします。',
          'zh-chs': '我们会通过电子邮件发送包含您所填信息的文件。',
        }),
      },
      { reference: '/site/documents/data-copy' },
    ),
    option(
      'close-account',
      {
        label: text({
          en: 'Close my account',
          es: 'Cerrar mi cuenta',
          fr: 'Fermer mon compte',
          de: 'Mein Konto schließen',
          ja: 'アカウントを閉じる',
          'zh-chs': '注销账户',
        }),
        description: text({
          en: 'We delete your account and everything in it.',
          es: 'Eliminamos tu cuenta y todo su contenido.',
          fr: 'Nous supprimons votre compte et tout son contenu.',
          de: 'Wir löschen Ihr Konto und alles, was dazugehört.',
          ja: 'アカウントとその内容をすべて削除します。',
          'zh-chs': '我们会删除您的账户及其中的所有内容。',
        }),
      },
      { reference: '/site/documents/close-account' },
    ),
  ],
  button_label: text({
    en: 'Save my choices',
    es: 'Guardar',
    fr: 'Enregistrer mes choix',
    de: 'Auswahl speichern',
    ja: '保存する',
    'zh-chs': '保存我的选择',
  }),
  successful_message: text({
    en: 'Your choices are saved.',
    es: 'Guardamos tu elección.',
    fr: 'Vos choix sont enregistrés.',
    de: 'Ihre Auswahl ist gespeichert.',
    ja: '設定を保存しました。',
    'zh-chs': '您的选择已保存。',
  }),
  error_message: text({
    en: 'Your choices were not saved',
    es: 'No se guardó tu elección',
    fr: 'Vos choix n’ont pas été enregistrés',
    de: 'Ihre Auswahl wurde nicht gespeichert',
    ja: '設定を保存できませんでした',
    'zh-chs': '您的选择未能保存',
  }),
  error_extra_message: text({
    en: 'They are still here. Please check your connection and try again.',
    es: 'Sigue aquí. Comprueba tu conexión e inténtalo de nuevo.',
    fr: 'Ils sont toujours là. Vérifiez votre connexion et réessayez.',
    de: 'Sie ist noch da. Bitte prüfen Sie Ihre Verbindung und versuchen Sie es erneut.',
    ja: '選択内容は残っています。接続を確認して、もう一度お試しください。',
    'zh-chs': '您的选择仍在这里。请检查网络连接后重试。',
  }),
  retry_label: words.tryAgain,
  cancel_button: words.cancel,
}
