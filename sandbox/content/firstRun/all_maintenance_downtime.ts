import { text } from '../../cms/fields.ts'
import { words } from '../shared/words.ts'

/** Shown instead of the app during maintenance. */
export const all_maintenance_downtime = {
  title: text({
    en: 'We’ll be right back',
    es: 'Volvemos enseguida',
    fr: 'Nous revenons tout de suite',
    de: 'Wir sind gleich zurück',
    ja: 'ただいまメンテナンス中です',
    'zh-chs': '我们马上回来',
  }),
  body: text({
    en: 'Pelto is getting some care of its own. Your devices keep working without the app, and nothing of yours is lost.',
    es: 'Pelto también necesita sus cuidados. Tus dispositivos funcionan sin la app y no se pierde nada tuyo.',
    fr: 'Pelto aussi a besoin de soins. Vos appareils fonctionnent sans l’application, et rien n’est perdu.',
    de: 'Auch Pelto braucht einmal Pflege. Ihre Geräte funktionieren ohne die App, und nichts geht verloren.',
    ja: 'まもなく再開します。デバイスはアプリがなくてもお使いいただけます。記録が失われることはありません。',
    'zh-chs': 'Pelto 也需要一点呵护。您的仪器无需应用也能使用，您的数据不会丢失。',
  }),
  button_text: words.tryAgain,
}
