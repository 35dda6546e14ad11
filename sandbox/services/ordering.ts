/*
 * Answers four read requests that the app makes around an order, each in a handler of its own.
 * They share the client header, two localized texts and the table of regions, but no state and no
 * order of calls. The first three insist on the client header; the one for a market's file looks
 * at nothing but the file name. What depends on the moment or the person is read from the world on
 * each call.
 */
import { inLocale } from '../cms/content.ts'
import { text } from '../cms/fields.ts'
import { Refusal, type Service } from '../router.ts'
import { settings } from '../settings.ts'
import { shopOf } from '../world/catalogue/shops.ts'
import { checkoutMaps } from '../world/checkoutMaps.ts'
import { downtimeOf } from '../world/downtime.ts'
import { findMarket } from '../world/markets.ts'
import { expectOwn } from './access.ts'
import { eidOfHeader, expectEid } from './eid.ts'
import { expectCountry, expectHeaders, expectLocale } from './expect.ts'
import { pageLanguage } from './page.ts'

const client = { client_id: settings.customerClientId }

/**
 * Stands in only where a downtime has no message of its own. Any language that starts with "zh" is
 * looked up as "zh-chs".
 */
const closed = text({
  en: 'We are working on our shop. Ordering is closed for a while.',
  es: 'Estamos trabajando en la tienda. Durante un rato no se pueden hacer pedidos.',
  fr: 'Nous travaillons sur la boutique. Les commandes sont fermées pour un moment.',
  de: 'Wir arbeiten an unserem Shop. Bestellungen sind für eine Weile nicht möglich.',
  ja: 'ショップのメンテナンスを行います。しばらくの間、ご注文いただけません。',
  'zh-chs': '我们正在维护商店，暂时无法下单。',
  ko: '쇼핑몰을 점검합니다. 잠시 동안 주문하실 수 없습니다.',
})

/**
 * `{amount}` is one payment, not the total, so each text has to keep that placeholder. Korean can
 * be absent because `pageLanguage`, which picks the key, does not yield it.
 */
const instalments = text({
  en: 'Pay in 4 interest-free payments of {amount} with PayPal.',
  es: 'Paga en 4 plazos sin intereses de {amount} con PayPal.',
  fr: 'Payez en 4 fois sans frais avec PayPal, soit {amount} par versement.',
  de: 'Zahlen Sie mit PayPal in 4 zinsfreien Raten von je {amount}.',
  ja: 'PayPalなら無利息の4回払いで、1回あたり{amount}です。',
  'zh-chs': '使用 PayPal 可免息分 4 期付款，每期 {amount}。',
})

/** Such as "europe.service.DE.json" */
const regions: Record<string, string> = {
  US: 'americas',
  CA: 'americas',
  MX: 'latam',
  GB: 'europe',
  DE: 'europe',
  AU: 'south-pacific',
  ID: 'south-east-asia',
  JP: 'nasia',
  KR: 'nasia',
}

/** What the app asks beside the cart: whether ordering is open, for whom, and what it may offer. */
export const orderingService: Service = ({ world }) => ({
  'GET /cloud/downtime/v2/:locale'(call) {
    expectHeaders(call, client)
    const { language, country } = expectLocale(call.params.locale)
    // Only the end is compared with the clock: a downtime still ahead is announced with its start,
    // while one that is over gives the same empty answer as none.
    const downtime = downtimeOf(world, country)
    if (!downtime || downtime.end <= Date.now()) return { json: { downtime: {}, messages: [] } }
    const spoken = language.startsWith('zh') ? 'zh-chs' : language
    return {
      json: {
        downtime: { downTimeStart: downtime.start, downTimeEnd: downtime.end },
        messages: [{ message: downtime.message ?? inLocale(closed, spoken) }],
      },
    }
  },

  'GET /cloud/signup-requirements/v1/:account'(call) {
    expectHeaders(call, { ...client, client_secret: settings.customerClientSecret })
    const person = expectEid(world, eidOfHeader(call))
    expectOwn(person.accountNumber, call.params.account)
    // Both parameters are only checked; the answer below depends on the person alone. A missing
    // one is checked as an empty string.
    for (const name of ['country', 'homeMarket']) expectCountry(call.query.get(name) ?? '')
    const signupSkus = person.signupSkus ?? []
    return { json: { SignupRequirements: { requirementsMet: !signupSkus.length, signupSkus } } }
  },

  'GET /PaymentPaypal/v1/financing-presentment/:country'(call) {
    expectHeaders(call, client)
    const country = expectCountry(call.params.country ?? '')
    const shop = shopOf(country)
    if (!shop || !checkoutMaps.Cart(country).enablePayPalButton)
      throw new Refusal(404, { error: `PayPal finances nothing in ${country}` })
    const amount = Number(call.query.get('amount'))
    // A missing amount becomes 0 and a word becomes NaN. The negated comparison catches both,
    // whereas `amount <= 0` would let NaN through.
    if (!(amount > 0)) throw new Refusal(400, { error: 'The amount must be above 0' })
    // PayPal splits only what is worth it.
    if (amount < 30 * shop.rate || amount > 1500 * shop.rate) return { json: { data: null } }
    // The amount now lies between 30 and 1500 times the shop's rate, both ends included. The
    // market's languages count only if the header names none that the pages know.
    const language = pageLanguage(
      call.headers['accept-language'],
      ...(findMarket(country)?.languages ?? []),
    )
    const format = new Intl.NumberFormat(`${language.slice(0, 2)}-${country}`, {
      style: 'currency',
      currency: shop.currency,
    })
    // For 120 the text names 30. The replacement is a function because `$` can start a special
    // pattern in a replacement string, and formatted amounts may contain that sign.
    const main = String(inLocale(instalments, language)).replace('{amount}', () =>
      format.format(amount / 4),
    )
    return { json: { data: { content: { default: { main } } } } }
  },

  'GET /site/content/configuration/global/markets/:file'({ params: { file = '' } }) {
    // A name that does not fit the pattern leaves `region` undefined and ends in the 404, as does
    // a country under another region: "nasia.service.JP.json" is found, "europe.service.JP.json"
    // is not.
    const [, region, country = ''] = /^([\w-]+)\.service\.([A-Z]{2})\.json$/.exec(file) ?? []
    if (!region || regions[country] !== region)
      throw new Refusal(404, { error: `There is no "${file}"` })
    return { json: { qvShare: { hideInvitationTypeSelector: region === 'nasia' } } }
  },
})
