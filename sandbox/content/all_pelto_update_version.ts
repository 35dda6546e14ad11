import type { Content } from '../cms/content.ts'

/** Offers a newer version of the app. */
export const all_pelto_update_version: Content = [
  {
    en: {
      title: 'Update prompt',
      new_version_available: 'A new version is here',
      subtitle: 'Pairing is quicker now, and your treatment history loads at once.',
      your_version: 'Your version:',
      new_version: 'New version:',
      android_version: '1.1.0',
      ios_version: '1.1.0',
      description: 'The update takes about a minute. You stay signed in.',
      later_button: 'Later',
      update_now_button: 'Update now',
    },
    es: {
      new_version_available: 'Hay una nueva versión',
      subtitle: 'Ahora vincular es más rápido y tu historial se carga al instante.',
      your_version: 'Tu versión:',
      new_version: 'Nueva versión:',
      description: 'La actualización tarda un minuto. Tu sesión seguirá abierta.',
      later_button: 'Más tarde',
      update_now_button: 'Actualizar',
    },
    fr: {
      new_version_available: 'Une nouvelle version est arrivée',
      subtitle: 'L’association est plus rapide et votre historique s’affiche aussitôt.',
      your_version: 'Votre version :',
      new_version: 'Nouvelle version :',
      description: 'La mise à jour prend une minute. Vous restez connecté.',
      later_button: 'Plus tard',
      update_now_button: 'Mettre à jour',
    },
    ja: {
      new_version_available: '新しいバージョンがあります',
      subtitle: '接続がより速くなり、お手入れの記録もすぐに表示されます。',
      your_version: '現在のバージョン：',
      new_version: '新しいバージョン：',
      description: '更新は1分ほどで終わります。サインインしたままお使いいただけます。',
      later_button: 'あとで',
      update_now_button: '更新する',
    },
    'zh-chs': {
      new_version_available: '有新版本可用',
      subtitle: '配对更快，护理记录即刻加载。',
      your_version: '当前版本：',
      new_version: '新版本：',
      description: '更新约需一分钟，无需重新登录。',
      later_button: '稍后',
      update_now_button: '立即更新',
    },
    de: {
      new_version_available: 'Eine neue Version ist verfügbar',
      subtitle:
        'Das Koppeln geht jetzt schneller, und Ihr Behandlungsverlauf wird sofort angezeigt.',
      your_version: 'Ihre Version:',
      new_version: 'Neue Version:',
      description: 'Die Aktualisierung dauert etwa eine Minute. Sie bleiben angemeldet.',
      later_button: 'Später erinnern',
      update_now_button: 'Jetzt aktualisieren',
    },
  },
]
