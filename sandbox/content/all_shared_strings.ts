/*
 * Turns a table that is easy to edit, with one row for each string and its translations side by
 * side, into an entry that holds a full list of strings for each language. The function entry does
 * the turning once, while the module loads: it collects the languages found in the table and fills
 * gaps with English. Each language therefore gets the same keys in the same order.
 */
import type { Content } from '../cms/content.ts'

/**
 * English is required because it is the fallback for each other language; the remaining languages
 * are optional and may differ from string to string.
 */
type Text = { en: string; [language: string]: string }

/**
 * The property names become the key of each string exactly as written, capitals included, so
 * renaming one changes what a reader of the entry has to look up. A row with English alone, such
 * as checkout, is complete: it shows 'Checkout' in the other languages too. This table must stay
 * above the call to entry, which reads it at once.
 */
const pelto: Record<string, Text> = {
  cancel: {
    en: 'Cancel',
    es: 'Cancelar',
    fr: 'Annuler',
    ja: 'キャンセル',
    'zh-chs': '取消',
    de: 'Abbrechen',
  },
  goBack: {
    en: 'Go back',
    es: 'Volver',
    fr: 'Retour',
    ja: '戻る',
    'zh-chs': '返回',
    de: 'Zurück',
  },
  genericErrorMessage: {
    en: 'That did not work. Please try again.',
    es: 'Algo no ha funcionado. Inténtalo de nuevo.',
    fr: 'Cela n’a pas fonctionné. Veuillez réessayer.',
    ja: 'エラーが発生しました。もう一度お試しください。',
    'zh-chs': '操作未成功，请重试。',
    de: 'Das hat nicht geklappt. Bitte versuchen Sie es noch einmal.',
  },
  promptMessageBiometric: {
    en: 'Confirm that it’s you to open Pelto.',
    es: 'Confirma tu identidad para abrir Pelto.',
    fr: 'Confirmez votre identité pour ouvrir Pelto.',
    ja: 'Peltoを開くには本人確認を行ってください。',
    'zh-chs': '请验证身份以打开 Pelto。',
    de: 'Bestätigen Sie Ihre Identität, um Pelto zu öffnen.',
  },
  FaceID: {
    en: 'Sign in with Face ID',
    es: 'Entrar con Face ID',
    fr: 'Se connecter avec Face ID',
    ja: 'Face IDでサインイン',
    'zh-chs': '使用 Face ID 登录',
    de: 'Mit Face ID anmelden',
  },
  TouchID: {
    en: 'Sign in with Touch ID',
    es: 'Entrar con Touch ID',
    fr: 'Se connecter avec Touch ID',
    ja: 'Touch IDでサインイン',
    'zh-chs': '使用 Touch ID 登录',
    de: 'Mit Touch ID anmelden',
  },
  Biometrics: {
    en: 'Sign in with your fingerprint or face',
    es: 'Entrar con la huella o el rostro',
    fr: 'Se connecter avec l’empreinte ou le visage',
    ja: '指紋または顔でサインイン',
    'zh-chs': '使用指纹或面容登录',
    de: 'Mit Fingerabdruck oder Gesicht anmelden',
  },
  biometricDescription: {
    en: 'Pelto then asks for it each time it starts, and nobody else can open your account on this phone.',
    es: 'Pelto lo pedirá cada vez que se abra, y nadie más podrá entrar en tu cuenta en este teléfono.',
    fr: 'Pelto le demande à chaque ouverture, et personne d’autre ne peut ouvrir votre compte sur ce téléphone.',
    ja: 'Peltoを開くたびに確認するため、ほかの人がこの端末でアカウントを開くことはできません。',
    'zh-chs': '每次打开 Pelto 时都会验证，其他人无法在此手机上打开您的账户。',
    de: 'Pelto fragt dann bei jedem Start danach, und niemand sonst kann Ihr Konto auf diesem Telefon öffnen.',
  },

  home: { en: 'Home', es: 'Inicio', fr: 'Accueil', ja: 'ホーム', 'zh-chs': '首页', de: 'Start' },
  products: {
    en: 'Products',
    es: 'Productos',
    fr: 'Produits',
    ja: '製品',
    'zh-chs': '产品',
    de: 'Produkte',
  },
  routine: {
    en: 'Routine',
    es: 'Rutina',
    fr: 'Routine',
    ja: 'お手入れ',
    'zh-chs': '护理',
    de: 'Routine',
  },
  myProfile: {
    en: 'My Profile',
    es: 'Mi perfil',
    fr: 'Mon profil',
    ja: 'マイページ',
    'zh-chs': '我的',
    de: 'Mein Profil',
  },
  devices: {
    en: 'Devices',
    es: 'Dispositivos',
    fr: 'Appareils',
    ja: 'デバイス',
    'zh-chs': '仪器',
    de: 'Geräte',
  },

  loginPromptTitle: {
    en: 'Sign in to go on',
    es: 'Inicia sesión para continuar',
    fr: 'Connectez-vous pour continuer',
    ja: 'サインインしてください',
    'zh-chs': '请先登录',
    de: 'Bitte melden Sie sich an',
  },
  loginPromptMessage: {
    en: 'With an account, Pelto remembers your devices, your photos and your progress.',
    es: 'Con una cuenta, Pelto recuerda tus dispositivos, tus fotos y tu progreso.',
    fr: 'Avec un compte, Pelto garde vos appareils, vos photos et vos progrès.',
    ja: 'アカウントがあれば、デバイスや写真、肌の変化を記録できます。',
    'zh-chs': '登录后，Pelto 会保存您的仪器、照片和肌肤变化。',
    de: 'Mit einem Konto merkt sich Pelto Ihre Geräte, Ihre Fotos und Ihre Fortschritte.',
  },
  signUp: {
    en: 'Create an account',
    es: 'Crear una cuenta',
    fr: 'Créer un compte',
    ja: 'アカウントを作成',
    'zh-chs': '创建账户',
    de: 'Benutzerkonto erstellen',
  },
  signIn: {
    en: 'Sign in',
    es: 'Iniciar sesión',
    fr: 'Se connecter',
    ja: 'サインイン',
    'zh-chs': '登录',
    de: 'Anmelden',
  },
  alreadyHaveAnAccount: {
    en: 'I already have an account',
    es: 'Ya tengo una cuenta',
    fr: 'J’ai déjà un compte',
    ja: 'アカウントをお持ちの方',
    'zh-chs': '我已有账户',
    de: 'Ich habe schon ein Konto',
  },
  errorAddingCart: { en: 'We couldn’t add this to your cart. Please try again.' },
  checkout: { en: 'Checkout' },
  cameraPermissionAlertTitle: { en: 'Pelto needs your camera' },
  cameraPermissionAlertBody: {
    en: 'Please allow Pelto to use the camera in your phone’s settings, then come back.',
  },
  cameraPermissionAlertButton: { en: 'OK' },
}

/** Texts that many screens share, found by the key of their entry. */
export const all_shared_strings: Content = [entry('pelto', 'Pelto', pelto)]

/**
 * Hoisted, so the call above its declaration works. The key and title are the same in each
 * language; the string values are what differs.
 */
function entry(key: string, title: string, texts: Record<string, Text>) {
  // One translated row is enough to bring a language in. A single new text in a seventh language
  // would create a whole list for it, with English in the other rows.
  const languages = new Set(Object.values(texts).flatMap(text => Object.keys(text)))
  // The fallback applies to a missing translation, not to an empty one, since ?? lets an empty
  // string through. For 'es', cancel gives 'Cancelar' and checkout gives 'Checkout'.
  const inLanguage = (language: string) => ({
    title,
    key,
    strings: Object.entries(texts).map(([name, text]) => ({
      key: name,
      value: text[language] ?? text.en,
      description: '',
    })),
  })
  // Pairs of language code and content, the form that Object.fromEntries expects.
  const translations = [...languages].map(language => [language, inLanguage(language)])
  // Naming en outright guarantees it to the compiler, and keeps it present even for an empty
  // table; the spread then sets it again with equal content.
  return { en: inLanguage('en'), ...Object.fromEntries(translations) }
}
