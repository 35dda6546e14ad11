import { inLocale } from '../cms/content.ts'
import { type Localized, text } from '../cms/fields.ts'
import { inLanguage, page, pageLanguage, safe, tellApp } from './page.ts'

const texts = {
  title: text({
    en: 'Your cart',
    es: 'Tu carrito',
    fr: 'Votre panier',
    de: 'Ihr Warenkorb',
    ja: 'カート',
    'zh-chs': '您的购物车',
    ko: '장바구니',
  }),
  empty: text({
    en: 'There is nothing in your cart yet.',
    es: 'Aún no hay nada en tu carrito.',
    fr: 'Votre panier est encore vide.',
    de: 'Ihr Warenkorb ist noch leer.',
    ja: 'カートにはまだ何も入っていません。',
    'zh-chs': '您的购物车还是空的。',
    ko: '장바구니가 비어 있습니다.',
  }),
  monthly: text({
    en: 'Comes every month',
    es: 'Llega cada mes',
    fr: 'Livré chaque mois',
    de: 'Kommt jeden Monat',
    ja: '毎月お届け',
    'zh-chs': '每月配送',
    ko: '매월 배송',
  }),
  less: text({
    en: 'One less',
    es: 'Uno menos',
    fr: 'Un de moins',
    de: 'Eins weniger',
    ja: '1点減らす',
    'zh-chs': '减少一件',
    ko: '하나 빼기',
  }),
  more: text({
    en: 'One more',
    es: 'Uno más',
    fr: 'Un de plus',
    de: 'Eins mehr',
    ja: '1点増やす',
    'zh-chs': '增加一件',
    ko: '하나 더',
  }),
  remove: text({
    en: 'Remove',
    es: 'Quitar',
    fr: 'Retirer',
    de: 'Entfernen',
    ja: '削除',
    'zh-chs': '移除',
    ko: '삭제',
  }),
  total: text({
    en: 'Total',
    es: 'Total',
    fr: 'Total',
    de: 'Summe',
    ja: '合計',
    'zh-chs': '合计',
    ko: '합계',
  }),
  signIn: text({
    en: 'Sign in to order',
    es: 'Inicia sesión para comprar',
    fr: 'Se connecter pour commander',
    de: 'Zum Bestellen anmelden',
    ja: 'サインインして注文',
    'zh-chs': '登录后下单',
    ko: '로그인하고 주문하기',
  }),
}

/** What the page says by itself, when it has no answer to show */
const failure = {
  failed: text({
    en: 'We could not show your cart.',
    es: 'No pudimos mostrar tu carrito.',
    fr: 'Impossible d’afficher votre panier.',
    de: 'Ihr Warenkorb konnte nicht angezeigt werden.',
    ja: 'カートを表示できませんでした。',
    'zh-chs': '无法显示您的购物车。',
    ko: '장바구니를 표시할 수 없습니다.',
  }),
  retry: text({
    en: 'Try again',
    es: 'Reintentar',
    fr: 'Réessayer',
    de: 'Erneut versuchen',
    ja: 'もう一度試す',
    'zh-chs': '重试',
    ko: '다시 시도',
  }),
}

export const cartLanguage = (asked: string) => (asked === 'ko' ? 'ko' : pageLanguage(asked))

const style = `
  .logo { display: none }
  main { padding: 20px 20px 32px }
  .lines { border: 0 }
  .lines li { display: grid; grid-template-columns: 72px 1fr auto; gap: 4px 12px; padding: 16px 0 }
  .lines img { grid-row: span 3; width: 72px; height: 72px; border-radius: 4px }
  .lines strong { font-size: 14px; line-height: 20px }
  .lines small { grid-column: 2 / 4; font-size: 12px; line-height: 16px; color: var(--grey) }
  .price { white-space: nowrap; font-size: 14px; line-height: 20px }
  .steps { grid-column: 2 / 4; display: flex; align-items: center; font-size: 14px }
  .steps button { min-width: 44px; height: 44px; padding: 0; border: 0; background: none }
  .steps button:first-child { text-align: left }
  .steps [data-remove] { margin-left: auto; font-size: 12px; text-align: right;
    text-decoration: underline }
  .steps span { min-width: 24px; text-align: center }
  .total { display: flex; justify-content: space-between; margin: 16px 0 24px; font-weight: 700 }
  .total.part { margin: 12px 0 0; font-weight: 400 }
  textarea { display: block; width: 100%; margin-top: 6px; padding: 10px 12px; font: inherit;
    color: var(--black); border: 1px solid #b2b2b2; border-radius: 4px; resize: none }
  .invoice { margin-bottom: 16px; text-align: left }
  [aria-busy=true] button { opacity: .5; pointer-events: none }
  .wait { width: 32px; height: 32px; margin: 40vh auto 0; border: 3px solid var(--line);
    border-top-color: var(--black); border-radius: 50%; animation: turn 1s linear infinite }
  @keyframes turn { to { transform: rotate(1turn) } }
  .empty { margin-top: 30vh }
  .alert:empty { display: none }
`

/**
 * The app says whose cart it is, once the page is ready to hear it and whenever that changes. Only
 * the app that shows the page is listened to, and only the answer to the latest question counts.
 */
const script = `${tellApp}
  const cart = document.querySelector('.cart')
  const says = JSON.parse(cart.dataset.says)
  const locale = () => cart.dataset.locale || location.hash.split('/')[1] || 'en_US'
  const told = name => says[name][locale().split('_')[0].slice(0, 2)] || says[name].en
  let person
  let latest = 0
  let waiting

  function fail() {
    cart.setAttribute('aria-busy', false)
    cart.innerHTML = '<p class="alert empty" role="alert"></p><button class="action"></button>'
    cart.querySelector('p').textContent = told('failed')
    cart.querySelector('button').textContent = told('retry')
    cart.querySelector('button').onclick = start
  }

  function start() {
    cart.innerHTML = '<div class="wait"></div>'
    person = undefined
    clearTimeout(waiting)
    waiting = setTimeout(fail, 8000)
    if (inApp) tell({ name: 'ready_to_receive' })
  }

  const typed = () => cart.querySelector('textarea')?.value

  async function load(change) {
    const own = ++latest
    clearTimeout(waiting)
    cart.setAttribute('aria-busy', true)
    const { accessToken, skSessionId, user, anonymousCartId } = person
    const token = accessToken ? 'bearer ' + accessToken : user && user.eid && 'JWT ' + user.eid
    const headers = { 'content-type': 'application/json' }
    if (token) headers.authorization = token
    if (skSessionId) {
      headers['x-sk-session-id'] = skSessionId
      headers['x-role-user'] = 'ROLE_ACCOUNT_BUYER_ADMIN'
    }
    try {
      const answer = await fetch(cart.dataset.lines + '?locale=' + encodeURIComponent(locale()), {
        method: 'POST',
        headers,
        // What somebody has typed comes back with the answer.
        body: JSON.stringify({ anonymousCartId, address: typed(), ...change }),
        signal: AbortSignal.timeout(10000),
      })
      if (!answer.ok) throw new Error(answer.status)
      const { html, count } = await answer.json()
      if (typeof html !== 'string') throw new Error('No cart')
      if (own !== latest) return
      cart.innerHTML = html
      cart.setAttribute('aria-busy', false)
      tell({ name: 'cart_quantity', payload: count })
      if (change && change.line)
        tell({ name: 'web_event', payload: { eventId: 'cart_changed', eventObject: change } })
    } catch {
      if (own === latest) fail()
    }
  }

  function hear({ data, source }) {
    if (!window.ReactNativeWebView && source !== window.parent) return
    let message
    try {
      message = JSON.parse(data)
    } catch {
      return
    }
    if (!message || !('cartMessage' in message || 'accessToken' in message || 'skSessionId' in message))
      return
    person = message
    load()
  }
  // A phone's web view tells the one or the other.
  window.addEventListener('message', hear)
  document.addEventListener('message', hear)
  window.addEventListener('hashchange', start)
  cart.addEventListener('click', ({ target }) => {
    const { line, by, order } = target.dataset
    if (line) load({ line, by: Number(by) })
    if (order) load({ order: Number(order) })
    if ('signIn' in target.dataset) tell({ name: 'need_to_signin' })
  })
  start()
`

/** The cart page for the app's web view; `lines` is where it asks for what is in the cart. */
export function cartPage({ lines, locale = '' }: { lines: string; locale?: string }): string {
  const language = cartLanguage(locale.split('_')[0] ?? '')
  const says = Object.fromEntries(
    Object.entries(failure).map(([name, { values }]) => [
      name,
      Object.fromEntries(Object.entries(values).map(([key, it]) => [key.slice(0, 2), it])),
    ]),
  )
  return page(
    language,
    String(inLocale(texts.title, language)),
    `<style>${style}</style>
    <div class="cart" aria-live="polite" data-lines="${safe(lines)}" data-locale="${safe(locale)}"
      data-says="${safe(JSON.stringify(says))}"></div>
    <script>${script}</script>`,
  )
}

type PageLine = {
  id: string
  title: string
  picture: string
  price: string
  quantity: number
  most: number
  isMonthly: boolean
}

type Contents = {
  lines: PageLine[]
  total: string
  /** What leads on to the order; visitors sign in first. */
  form: string | undefined
  message?: string
}

/** What is in a cart, as the page shows it */
export function cartContents(language: string, { lines, total, form, message }: Contents) {
  const t = inLanguage(texts as Record<keyof typeof texts, Localized>, language)
  const alert = `<p class="alert" role="alert">${safe(message ?? '')}</p>`
  if (lines.length === 0) return `${alert}<p class="empty">${t.empty}</p>`
  const button = (line: PageLine, by: number, label: string, more = '') =>
    `<button data-line="${line.id}" data-by="${by}" ${more}
      aria-label="${safe(`${label}: ${line.title}`)}"`
  const row = (line: PageLine) => `<li><img src="${safe(line.picture)}" alt="">
    <strong>${safe(line.title)}</strong><span class="price">${safe(line.price)}</span>
    ${line.isMonthly ? `<small>${t.monthly}</small>` : ''}
    <div class="steps">${button(line, -1, t.less)}>−</button><span>${line.quantity}</span>
      ${button(line, 1, t.more, line.quantity < line.most ? '' : 'disabled')}>+</button>
      ${button(line, -line.quantity, t.remove, 'data-remove')}>${t.remove}</button></div></li>`
  return `${alert}<ul class="lines">${lines.map(row).join('')}</ul>
    ${
      form ??
      `<p class="total"><span>${t.total}</span><span>${safe(total)}</span></p>
      <button class="action" data-sign-in>${t.signIn}</button>`
    }`
}
