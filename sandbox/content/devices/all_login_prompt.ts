import { text } from '../../cms/fields.ts'
import { words } from '../shared/words.ts'

/** What a page asks a visitor to sign in for. The title names the page. */
export const all_login_prompt = [
  {
    title: 'My Devices',
    modal_title: text({
      en: 'Sign in to pair a device',
      es: 'Inicia sesión para vincular un dispositivo',
      fr: 'Connectez-vous pour associer un appareil',
      de: 'Anmelden und Gerät koppeln',
      ja: 'サインインしてデバイスを接続',
      'zh-chs': '登录后即可配对仪器',
    }),
    modal_body_text: text({
      en: 'A device belongs to one account, so that nobody else can use it or see your treatments.',
      es: 'Cada dispositivo pertenece a una sola cuenta: nadie más podrá usarlo ni ver tus tratamientos.',
      fr: 'Un appareil appartient à un seul compte\u00a0: personne d’autre ne peut l’utiliser ni voir vos soins.',
      de: 'Ein Gerät gehört zu einem Konto, damit niemand sonst es benutzen oder Ihre Behandlungen sehen kann.',
      ja: 'デバイスは1つのアカウントにのみ登録されます。ほかの方が使用したり、お手入れの記録を見たりすることはできません。',
      'zh-chs': '每台仪器只属于一个账户，其他人无法使用它，也看不到您的护理记录。',
    }),
    sign_in_button_text: words.signIn,
  },
]
