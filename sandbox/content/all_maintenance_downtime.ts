import type { Content } from '../cms/content.ts'

/** Shown instead of the app during maintenance. */
export const all_maintenance_downtime: Content = [
  {
    en: {
      title: 'We’ll be right back',
      body: 'Pelto is getting some care of its own. Your devices keep working without the app, and nothing of yours is lost.',
      button_text: 'Try again',
    },
    es: {
      title: 'Volvemos enseguida',
      body: 'Pelto también necesita sus cuidados. Tus dispositivos funcionan sin la app y no se pierde nada tuyo.',
      button_text: 'Reintentar',
    },
    fr: {
      title: 'Nous revenons tout de suite',
      body: 'Pelto prend aussi soin de lui. Vos appareils fonctionnent sans l’application et rien n’est perdu.',
      button_text: 'Réessayer',
    },
    ja: {
      title: 'ただいまメンテナンス中です',
      body: 'まもなく再開します。デバイスはアプリがなくてもお使いいただけます。記録が失われることはありません。',
      button_text: 'もう一度試す',
    },
    'zh-chs': {
      title: '我们马上回来',
      body: 'Pelto 正在维护中。没有应用，您的仪器仍可正常使用，您的数据也不会丢失。',
      button_text: '重试',
    },
    de: {
      title: 'Wir sind gleich wieder für Sie da',
      body: 'Auch Pelto braucht ab und zu ein wenig Pflege. Ihre Geräte funktionieren weiterhin ohne die App, und keine Ihrer Aufzeichnungen geht verloren.',
      button_text: 'Erneut versuchen',
    },
  },
]
