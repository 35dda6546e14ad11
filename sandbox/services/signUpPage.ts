/*
 * Builds the HTML of the sign-up page, with its texts in six languages and the script that sends
 * the form. The script posts the fields as JSON, and their names are the keys that the accounts
 * address expects. On success it hands the session token to the app, or, in a browser of its own,
 * replaces the form with the text that it is ready. An error below 500 shows the message of the
 * answer; other failures show a general text, which the form carries in a data attribute because
 * the script is the same for each language.
 */
import { text } from '../cms/fields.ts'
import { words } from '../content/shared/words.ts'
import { inLanguage, page, safe, tellApp } from './page.ts'

/**
 * The keys CUSTOMER, MEMBER and BRAND_AFFILIATE must stay equal to the values of SignUpType, since
 * the page picks its introduction with t[type]. The {name} in each translation of "invited" is
 * replaced with the sponsor's name, so a new translation has to keep it as it is written.
 */
const texts = {
  title: text({
    en: 'Create your account',
    es: 'Crea tu cuenta',
    fr: 'Créez votre compte',
    de: 'Ihr Konto erstellen',
    ja: 'アカウントの作成',
    'zh-chs': '创建您的账户',
  }),
  welcome: words.welcome,
  CUSTOMER: text({
    en: 'Create your account to keep your devices, routines and orders in one place.',
    es: 'Crea tu cuenta para tener tus dispositivos, rutinas y pedidos en un solo lugar.',
    fr: 'Créez votre compte pour réunir vos appareils, vos routines et vos commandes.',
    de: 'Mit einem Konto haben Sie Ihre Geräte, Routinen und Bestellungen an einem Ort.',
    ja: 'アカウントを作成すると、デバイス、お手入れ、ご注文をひとつの場所で管理できます。',
    'zh-chs': '创建账户，在一处管理您的仪器、护理和订单。',
  }),
  MEMBER: text({
    en: 'Become a member and get member prices on everything you love.',
    es: 'Hazte miembro y consigue precios especiales en todo lo que te encanta.',
    fr: 'Devenez membre et profitez de prix réservés sur tout ce que vous aimez.',
    de: 'Werden Sie Mitglied und erhalten Sie Mitgliederpreise auf alles, was Sie lieben.',
    ja: '会員になると、お気に入りの製品を会員価格でお求めいただけます。',
    'zh-chs': '成为会员，以会员价购买您喜爱的一切。',
  }),
  BRAND_AFFILIATE: text({
    en: 'Become a brand affiliate and share the products you believe in.',
    es: 'Únete como distribuidor de la marca y comparte los productos en los que crees.',
    fr: 'Devenez partenaire de la marque et partagez les produits auxquels vous croyez.',
    de: 'Werden Sie Markenpartner und teilen Sie Produkte, von denen Sie überzeugt sind.',
    ja: 'ブランドパートナーになって、信頼できる製品を広めませんか。',
    'zh-chs': '成为品牌伙伴，分享您信赖的产品。',
  }),
  invited: text({
    en: '{name} invited you',
    es: '{name} te ha invitado',
    fr: '{name} vous invite',
    de: '{name} lädt Sie ein',
    ja: '{name}さんからのご招待',
    'zh-chs': '{name} 邀请了您',
  }),
  firstName: text({
    en: 'First name',
    es: 'Nombre',
    fr: 'Prénom',
    de: 'Vorname',
    ja: '名',
    'zh-chs': '名',
  }),
  lastName: text({
    en: 'Last name',
    es: 'Apellido',
    fr: 'Nom',
    de: 'Nachname',
    ja: '姓',
    'zh-chs': '姓',
  }),
  email: text({
    en: 'E-mail address',
    es: 'Correo electrónico',
    fr: 'Adresse courriel',
    de: 'E-Mail-Adresse',
    ja: 'メールアドレス',
    'zh-chs': '电子邮箱',
  }),
  sponsor: text({
    en: 'Who recommended us? (optional)',
    es: '¿Quién nos recomendó? (opcional)',
    fr: 'Qui nous a recommandés\u202f? (facultatif)',
    de: 'Wer hat uns empfohlen? (optional)',
    ja: 'ご紹介者（任意）',
    'zh-chs': '推荐人（选填）',
  }),
  create: text({
    en: 'Create account',
    es: 'Crear cuenta',
    fr: 'Créer mon compte',
    de: 'Konto erstellen',
    ja: 'アカウントを作成',
    'zh-chs': '创建账户',
  }),
  haveAccount: words.haveAccount,
  terms: words.termsOfUse,
  ready: text({
    en: 'Your account is ready. Go back to the app and sign in.',
    es: 'Tu cuenta está lista. Vuelve a la app e inicia sesión.',
    fr: 'Votre compte est prêt. Revenez à l’application et connectez-vous.',
    de: 'Ihr Konto ist fertig. Gehen Sie zurück zur App und melden Sie sich an.',
    ja: 'アカウントができました。アプリに戻ってサインインしてください。',
    'zh-chs': '您的账户已创建。请返回应用并登录。',
  }),
  failed: words.didNotWork,
}

/** What is wrong with a form, by the status of the answer. */
export const refusals = {
  400: text({
    en: 'Please fill in your name and e-mail address.',
    es: 'Escribe tu nombre y tu correo electrónico.',
    fr: 'Veuillez indiquer votre nom et votre adresse courriel.',
    de: 'Bitte geben Sie Ihren Namen und Ihre E-Mail-Adresse ein.',
    ja: 'お名前とメールアドレスを入力してください。',
    'zh-chs': '请填写您的姓名和电子邮箱。',
  }),
  409: text({
    en: 'There is already an account with this e-mail address.',
    es: 'Ya existe una cuenta con este correo electrónico.',
    fr: 'Il existe déjà un compte avec cette adresse courriel.',
    de: 'Mit dieser E-Mail-Adresse gibt es schon ein Konto.',
    ja: 'このメールアドレスのアカウントはすでにあります。',
    'zh-chs': '该电子邮箱已注册账户。',
  }),
}

/**
 * In a browser of its own there is no app to take its messages, so it tells the person how to go on.
 */
const script = `${tellApp}
  const form = document.querySelector('form')
  const alert = document.querySelector('[role=alert]')
  const [haveAccount, terms] = document.querySelectorAll('.links a')
  function tellOnClick(link, message) {
    link.addEventListener('click', event => {
      event.preventDefault()
      tell(message)
    })
  }
  if (inApp) {
    tellOnClick(haveAccount, { redirectToPreSignIn: true })
    tellOnClick(terms, { openInExternalBrowser: true, url: terms.href })
  }
  haveAccount.hidden = !inApp
  form.addEventListener('submit', async event => {
    event.preventDefault()
    const button = form.querySelector('button')
    button.disabled = true
    alert.textContent = ''
    try {
      const answer = await fetch('/site/static/signup/accounts', {
        method: 'POST',
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify(Object.fromEntries(new FormData(form))),
      })
      const { sessionToken, error } = await answer.json()
      if (!answer.ok) alert.textContent = answer.status < 500 ? error : form.dataset.failed
      else if (inApp) tell({ sessionToken })
      else form.textContent = form.dataset.ready
    } catch {
      alert.textContent = form.dataset.failed
    }
    button.disabled = false
  })
`

/**
 * These values travel through the hidden field "type" and come back with the POST, where they
 * choose the account type. A new one needs an introduction in texts and an entry in the service's
 * accountTypes.
 */
export type SignUpType = 'CUSTOMER' | 'MEMBER' | 'BRAND_AFFILIATE'

/**
 * The label and the extra attributes go into the HTML as they are, so a caller has to escape what
 * comes from outside, as the sponsor field does with safe(). The name becomes the key in the
 * posted JSON.
 */
const field = (name: string, label: string, more: string) =>
  `<label>${label}<input name="${name}" ${more}></label>`

/**
 * For values that the person does not edit but the POST needs. The value is escaped here, so
 * callers pass it plain.
 */
const hidden = (name: string, value: string) =>
  `<input type="hidden" name="${name}" value="${safe(value)}">`

/**
 * Puts the page together from the texts of one language. Country, language, type and sponsor are
 * not used up by the page: they go into the form, so that the POST gets them without any state
 * kept between the two calls.
 */
export function signUpPage(options: {
  /** What the page speaks */
  shownIn: string
  country: string
  /**
   * Goes back with the form and becomes the language of the account. It can differ from shownIn,
   * which only chooses the texts.
   */
  language: string
  type: SignUpType
  /**
   * As it came in the address: an account number or a sponsor id. It may be empty.
   */
  sponsor: string
  /**
   * Set only if the sponsor was found. It decides between a fixed sponsor with an invitation and a
   * field to fill in.
   */
  sponsorName?: string
}): string {
  const { shownIn, country, language, type, sponsor, sponsorName } = options
  const t = inLanguage(texts, shownIn)
  const names = [
    field('firstName', t.firstName, 'autocomplete="given-name" required'),
    field('lastName', t.lastName, 'autocomplete="family-name" required'),
  ]
  // Japanese and Chinese put the family name first. Only the order on the page changes: each input
  // keeps its name, so the posted form is the same.
  if (shownIn === 'ja' || shownIn === 'zh-chs') names.reverse()
  // The name is put in before safe() runs, so that it is escaped together with the sentence.
  // Without a sponsor this is undefined, and the "?? ''" below keeps that word out of the page.
  const invited = sponsorName && `<h2>${safe(t.invited.replace('{name}', sponsorName))}</h2>`
  // The script finds its elements by their place and role: the first link must be the one for
  // people with an account and the second the terms, and the alert must be there for errors to
  // show. A known sponsor goes along as a hidden field; an unknown one stays in an open field,
  // where the person can correct or clear it.
  return page(
    shownIn,
    t.title,
    `<h1>${t.welcome}</h1><p>${t[type]}</p>${invited ?? ''}
    <form data-failed="${safe(t.failed)}" data-ready="${safe(t.ready)}">
      ${names.join('')}
      ${field('email', t.email, 'type="email" autocomplete="email" required')}
      ${sponsorName ? hidden('sponsor', sponsor) : field('sponsor', t.sponsor, `value="${safe(sponsor)}"`)}
      ${hidden('country', country)}${hidden('language', language)}${hidden('type', type)}
      <p class="alert" role="alert"></p>
      <button class="action">${t.create}</button>
    </form>
    <div class="links"><a href="#">${t.haveAccount}</a>
      <a href="/site/documents/terms-of-use">${t.terms}</a></div>
    <script>${script}</script>`,
  )
}
