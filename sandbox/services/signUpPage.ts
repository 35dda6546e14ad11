import { page, safe } from './page.ts'

const greetings: Record<string, string> = {
  CUSTOMER: 'Create your account to keep your devices, routines and orders in one place.',
  MEMBER: 'Become a member and get member prices on everything you love.',
  BRAND_AFFILIATE: 'Become a brand affiliate and share the products you believe in.',
}

/**
 * Hands its messages to the web view or frame that shows it. In a browser of its own there is
 * nobody to take them, so it tells the person how to go on.
 */
const script = `
  const form = document.querySelector('form')
  const alert = document.querySelector('[role=alert]')
  const inApp = window.ReactNativeWebView || window.parent !== window
  const app = document.referrer ? new URL(document.referrer).origin : location.origin
  function tell(message) {
    const text = JSON.stringify(message)
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text)
    else window.parent.postMessage(text, app)
  }
  for (const link of document.querySelectorAll('a[data-message]')) {
    link.hidden = !inApp
    link.addEventListener('click', event => {
      event.preventDefault()
      tell(JSON.parse(link.dataset.message.replace('$terms', location.origin + '/site/terms')))
    })
  }
  form.addEventListener('submit', async event => {
    event.preventDefault()
    const button = form.querySelector('button')
    button.disabled = true
    alert.hidden = true
    try {
      const answer = await fetch('/site/static/signup/accounts', {
        method: 'POST',
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify(Object.fromEntries(new FormData(form))),
      })
      const body = await answer.json()
      if (!answer.ok) throw new Error(body.error)
      if (inApp) tell({ sessionToken: body.sessionToken })
      else form.outerHTML = '<p><strong>Your account is ready.</strong> Go back to the app and sign in.</p>'
    } catch (error) {
      alert.textContent = error.message
      alert.hidden = false
    }
    button.disabled = false
  })
`

const field = (name: string, label: string, more: string) =>
  `<label>${label}<input name="${name}" ${more}></label>`

const hidden = (name: string, value: string) =>
  `<input type="hidden" name="${name}" value="${safe(value)}">`

export function signUpPage(options: {
  country: string
  language: string
  type: string
  sponsor: string
  sponsorName?: string
}): string {
  const { country, language, type, sponsor, sponsorName } = options
  const invited = sponsorName ? `<h2>${safe(sponsorName)} invited you</h2>` : ''
  return page(
    'Create your account',
    `<h1>Welcome to Pelto</h1><p>${greetings[type]}</p>${invited}
    <form style="margin-top: 20px">
      <p class="alert" role="alert" hidden></p>
      ${field('firstName', 'First name', 'autocomplete="given-name" required')}
      ${field('lastName', 'Last name', 'autocomplete="family-name" required')}
      ${field('email', 'E-mail address', 'type="email" autocomplete="email" required')}
      ${sponsorName ? hidden('sponsor', sponsor) : field('sponsor', 'Who recommended us? (optional)', `value="${safe(sponsor)}"`)}
      ${hidden('country', country)}${hidden('language', language)}${hidden('type', type)}
      <button class="action">Create account</button>
    </form>
    <style>a { display: block; margin-top: 22px; color: #1f5a52; font-size: 15px; text-align: center }
      a[hidden] { display: none }</style>
    <a href="#" data-message='{"redirectToPreSignIn":true}'>I already have an account</a>
    <a href="#" data-message='{"openInExternalBrowser":true,"url":"$terms"}'>Terms of use</a>
    <script>${script}</script>`,
  )
}
