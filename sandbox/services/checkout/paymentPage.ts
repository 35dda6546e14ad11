/*
 * Plays the page outside the app on which an order is paid, and the landing page that leads back.
 * paymentPageOf gives the address while the payment is pending. GET shows the order's total with
 * one button per choice; POST settles the payment accordingly and redirects to the landing page,
 * whose script tells the app. Both handlers go through expectUnpaid, so a settled payment can be
 * neither shown nor settled again.
 */
import { text } from '../../cms/fields.ts'
import { type Call, Refusal, type Service } from '../../router.ts'
import {
  orders,
  type PaymentState,
  type PlacedOrder,
  settlePayment,
} from '../../world/checkout/orders.ts'
import type { World } from '../../world/world.ts'
import { inLanguage, page, pageLanguage, safe, tellApp } from '../page.ts'

const path = '/site/payment'
/** Where the app's own checkout goes on */
const landing = '/shop/static/checkout/checkout.html'

/** The page on which an order waits to be paid, if it does */
export const paymentPageOf = ({ payment, externalId }: PlacedOrder, origin: string) =>
  payment === 'PENDING' ? `${origin}${path}?order=${externalId}` : null

const texts = {
  title: text({
    en: 'Your payment',
    es: 'Tu pago',
    fr: 'Votre paiement',
    de: 'Ihre Zahlung',
    ja: 'お支払い',
    'zh-chs': '付款',
  }),
  due: text({
    en: 'Orvanta asks for {amount}.',
    es: 'Orvanta solicita {amount}.',
    fr: 'Orvanta demande {amount}.',
    de: 'Orvanta bittet um {amount}.',
    ja: 'Orvantaから{amount}の請求です。',
    'zh-chs': 'Orvanta 请求付款 {amount}。',
  }),
  pay: text({
    en: 'Pay now',
    es: 'Pagar ahora',
    fr: 'Payer maintenant',
    de: 'Jetzt bezahlen',
    ja: '今すぐ支払う',
    'zh-chs': '立即付款',
  }),
  wait: text({
    en: 'Pay by transfer, which takes a day',
    es: 'Pagar por transferencia (tarda un día)',
    fr: 'Payer par virement (sous un jour)',
    de: 'Überweisen, das dauert einen Tag',
    ja: '振込で支払う（1日かかります）',
    'zh-chs': '转账付款（需要一天）',
  }),
  decline: text({
    en: 'Let the bank decline',
    es: 'Que el banco lo rechace',
    fr: 'Faire refuser par la banque',
    de: 'Von der Bank ablehnen lassen',
    ja: '銀行に拒否させる',
    'zh-chs': '让银行拒绝',
  }),
  cancel: text({
    en: 'Cancel and go back',
    es: 'Cancelar y volver',
    fr: 'Annuler et revenir',
    de: 'Abbrechen und zurück',
    ja: 'キャンセルして戻る',
    'zh-chs': '取消并返回',
  }),
  back: text({
    en: 'Taking you back to your order',
    es: 'Volviendo a tu pedido',
    fr: 'Retour à votre commande',
    de: 'Zurück zu Ihrer Bestellung',
    ja: 'ご注文に戻ります',
    'zh-chs': '正在返回您的订单',
  }),
}

/**
 * The keys name both the button value and its label in texts, which the satisfies clause enforces.
 * Their sequence is that of the buttons.
 */
const choices = {
  pay: 'SUCCESS',
  wait: 'PROCESSING',
  decline: 'DECLINED',
  cancel: 'CANCELED',
} as const satisfies Partial<Record<keyof typeof texts, PaymentState>>

/** A page outside the app on which orders are paid, and the one that leads back from it */
export const paymentPageService: Service = ({ world }) => ({
  [`GET ${path}`](call) {
    const order = expectUnpaid(world, call)
    const shownIn = pageLanguage(order.language, call.headers['accept-language'])
    const words = inLanguage(texts, shownIn)
    // The form posts back to the address with its full query, so the order and landingUrl reach
    // the POST handler without hidden fields.
    const target = safe(`${path}?${call.query}`)
    // The first choice, paying, stands out; the others get the additional class "quiet".
    const buttons = Object.keys(choices).map((choice, index) => {
      const label = safe(words[choice as keyof typeof choices])
      return `<button class="action${index ? ' quiet' : ''}" name="choice" value="${choice}">${label}</button>`
    })
    // The replacement is a function so that the total is inserted as it is. In a plain replacement
    // text, "$" can start a pattern: "$$" would become "$".
    const due = safe(words.due.replace('{amount}', () => order.total))
    return {
      html: page(
        shownIn,
        words.title,
        `<h1>${safe(words.title)}</h1><p>${due}</p>
        <form method="post" action="${target}" style="display: grid; gap: 12px">${buttons.join('')}</form>`,
      ),
    }
  },

  async [`POST ${path}`](call) {
    const order = expectUnpaid(world, call)
    const choice = new URLSearchParams(await call.text()).get('choice') ?? ''
    // hasOwn accepts the four choices alone; a name that objects inherit, such as "toString", is
    // refused, and so is a missing choice.
    if (!Object.hasOwn(choices, choice)) throw new Refusal(400, { error: `No choice "${choice}"` })
    // Must come before the payment is settled: a bad landing address then throws while the order
    // is still pending, and the person can try again.
    const location = landingOf(call)
    settlePayment(world, order, choices[choice as keyof typeof choices])
    // Status 303 makes the browser fetch the landing page with GET instead of repeating the POST.
    return { status: 303, headers: { location } }
  },

  // A browser does not send the hash to the server, so the page's own script has to check whether
  // it ends with "/externalPayment".
  [`GET ${landing}`]({ headers }) {
    const shownIn = pageLanguage(headers['accept-language'])
    const { back } = inLanguage(texts, shownIn)
    // Phones lose a message now and then, so it comes twice.
    const script = `${tellApp}
      const done = () => tell({ name: 'payment_complete', payload: {} })
      if (location.hash.endsWith('/externalPayment')) { done(); setTimeout(done, 400) }`
    return { html: page(shownIn, back, `<h1>${safe(back)}</h1><script>${script}</script>`) }
  },
})

function expectUnpaid(world: World, { query }: Call): PlacedOrder {
  const order = orders(world).get(query.get('order') ?? '')
  // Covers an unknown order, one that was not to be paid outside and one already settled, all with
  // the same answer.
  if (order?.payment !== 'PENDING') throw new Refusal(404, { error: 'No payment is due here' })
  return order
}

/** People are sent to no other place than the shop's own landing page. */
function landingOf({ query, origin }: Call): string {
  const wanted = query.get('landingUrl') ?? ''
  // The URL constructor throws on text it cannot parse, so canParse goes first and such text ends
  // in the refusal below.
  const url = URL.canParse(wanted) ? new URL(wanted) : undefined
  // Origin and path must match exactly, while query and hash are free. The hash carries the place
  // in the app, such as "#/en_US/externalPayment", and href keeps it.
  if (url?.origin !== origin || url.pathname !== landing)
    throw new Refusal(400, { error: `"${wanted}" is not the landing page` })
  return url.href
}
