import type { Content } from '../cms/content.ts'
import { picture } from '../pictures/index.ts'

/** The page that welcomes a visitor. */
export const all_pre_sign_in_page: Content = [
  {
    en: {
      title: 'Welcome page',
      greeting: 'Welcome to Pelto',
      hero_imageConnection: picture('welcome-hero'),
      statement:
        'Your Orvanta devices, your routines and your skin’s progress, all in one calm place.',
      sign_up: 'Create an account',
      sign_in: 'Sign in',
      skip_sign_in: 'Look around first',
    },
    es: {
      greeting: 'Te damos la bienvenida a Pelto',
      statement:
        'Tus dispositivos Orvanta, tus rutinas y el progreso de tu piel, en un mismo lugar.',
      sign_up: 'Crear una cuenta',
      sign_in: 'Iniciar sesión',
      skip_sign_in: 'Explorar primero',
    },
    fr: {
      greeting: 'Bienvenue dans Pelto',
      statement:
        'Vos appareils Orvanta, vos routines et les progrès de votre peau, réunis au même endroit.',
      sign_up: 'Créer un compte',
      sign_in: 'Se connecter',
      skip_sign_in: 'Découvrir d’abord',
    },
    ja: {
      greeting: 'Peltoへようこそ',
      statement: 'Orvantaのデバイス、毎日のお手入れ、肌の変化。すべてをひとつの場所で。',
      sign_up: 'アカウントを作成',
      sign_in: 'サインイン',
      skip_sign_in: 'まずは見てみる',
    },
    'zh-chs': {
      greeting: '欢迎使用 Pelto',
      statement: '您的 Orvanta 仪器、护理计划与肌肤变化，尽在这里。',
      sign_up: '创建账户',
      sign_in: '登录',
      skip_sign_in: '先随便看看',
    },
    de: {
      greeting: 'Willkommen bei Pelto',
      statement:
        'Ihre Orvanta-Geräte, Ihre Pflegeroutinen und die Fortschritte Ihrer Haut – übersichtlich an einem Ort.',
      sign_up: 'Benutzerkonto erstellen',
      sign_in: 'Anmelden',
      skip_sign_in: 'Erst einmal umsehen',
    },
  },
]
