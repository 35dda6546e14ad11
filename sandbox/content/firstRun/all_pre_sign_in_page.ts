import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'
import { words } from '../shared/words.ts'

/** The page that welcomes a visitor. */
export const all_pre_sign_in_page = {
  title: 'Welcome page',
  greeting: words.welcome,
  hero_imageConnection: picture('welcome-hero'),
  statement: text({
    en: 'Your Orvanta devices, your routines and your skin’s progress, all in one calm place.',
    es: 'Tus dispositivos Orvanta, tus rutinas y el progreso de tu piel, en un solo lugar.',
    fr: 'Vos appareils Orvanta, vos routines et les progrès de votre peau, réunis en un seul lieu.',
    de: 'Ihre Orvanta-Geräte, Ihre Routinen und die Fortschritte Ihrer Haut, in Ruhe an einem Ort.',
    ja: 'Orvantaのデバイス、毎日のお手入れ、肌の変化。すべてをひとつの場所で。',
    'zh-chs': '您的 Orvanta 仪器、护理计划与肌肤变化，尽在这里。',
  }),
  sign_up: words.createAccount,
  sign_in: words.signIn,
  skip_sign_in: words.lookAround,
}
