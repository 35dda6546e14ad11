import { text } from '../../cms/fields.ts'

/** Offers a newer version of the app. */
export const all_pelto_update_version = {
  title: 'Update prompt',
  new_version_available: text({
    en: 'A new version is here',
    es: 'Hay una nueva versión',
    fr: 'Une nouvelle version est là',
    de: 'Es gibt ein Update',
    ja: '新しいバージョンがあります',
    'zh-chs': '有新版本可用',
  }),
  subtitle: text({
    en: 'Pairing is quicker now, and your treatment history loads at once.',
    es: 'Ahora vincular es más rápido y tu historial se carga al instante.',
    fr: 'L’association est plus rapide et votre historique s’affiche aussitôt.',
    de: 'Das Koppeln geht jetzt schneller, und Ihr Verlauf ist sofort da.',
    ja: '接続がより速くなり、お手入れの記録もすぐに表示されます。',
    'zh-chs': '配对更快，护理记录即刻加载。',
  }),
  your_version: text({
    en: 'Your version:',
    es: 'Tu versión:',
    fr: 'Votre version\u00a0:',
    de: 'Ihre Version:',
    ja: '現在のバージョン：',
    'zh-chs': '当前版本：',
  }),
  new_version: text({
    en: 'New version:',
    es: 'Nueva versión:',
    fr: 'Nouvelle version\u00a0:',
    de: 'Neue Version:',
    ja: '新しいバージョン：',
    'zh-chs': '新版本：',
  }),
  android_version: '1.1.0',
  ios_version: '1.1.0',
  description: text({
    en: 'The update takes about a minute. You stay signed in.',
    es: 'La actualización tarda un minuto. Tu sesión seguirá abierta.',
    fr: 'La mise à jour prend une minute. Votre session reste ouverte.',
    de: 'Die Aktualisierung dauert etwa eine Minute. Sie bleiben angemeldet.',
    ja: '更新は1分ほどで終わります。サインインしたままお使いいただけます。',
    'zh-chs': '更新约需一分钟，无需重新登录。',
  }),
  later_button: text({
    en: 'Later',
    es: 'Más tarde',
    fr: 'Plus tard',
    de: 'Später',
    ja: 'あとで',
    'zh-chs': '稍后',
  }),
  update_now_button: text({
    en: 'Update now',
    es: 'Actualizar',
    fr: 'Mettre à jour',
    de: 'Aktualisieren',
    ja: '更新する',
    'zh-chs': '立即更新',
  }),
}
