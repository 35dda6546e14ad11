/*
 * Lets a client read and change stock, prices and sales while the sandbox runs. Changes are
 * written into the world that the service was given, where other services of the same world find
 * them. Each PATCH checks the names and kinds of its fields before it writes, so a refused change
 * leaves nothing behind. It answers with the product or sale as it stands afterwards.
 */
import { Refusal, type Service } from '../router.ts'
import { findProduct, type Product } from '../world/catalogue/products.ts'
import { type Sale, sales } from '../world/catalogue/sales.ts'
import { productsIn } from '../world/catalogue/selection.ts'
import { productChanges, stockOf } from '../world/catalogue/stock.ts'
import { say } from '../world/catalogue/words.ts'
import { markets } from '../world/markets.ts'
import { expectFields } from './expect.ts'

const kindsOfChange = {
  status: 'text',
  inStock: 'number',
  onOrder: 'number',
  expected: 'text',
  maxQuantity: 'number',
  retail: 'number',
  wholesale: 'number',
} as const

/**
 * Sales are changed by startsIn and endsIn; the timestamps themselves are not in this table and
 * are therefore refused.
 */
const kindsOfSale = {
  markets: 'list',
  eventEnabled: 'flag',
  retail: 'number',
  wholesale: 'number',
  products: 'list',
  startsIn: 'number',
  endsIn: 'number',
} as const

type Fields = Record<string, unknown>
/** Seconds from now; they become the sale's times. */
type SaleChange = Partial<Sale> & { startsIn?: number; endsIn?: number }

/** Refuses a change that names another field than these, or gives one a value of another kind. */
function expectChange(change: Fields, kinds: Parameters<typeof expectFields>[1]) {
  const unknown = Object.keys(change).find(name => !Object.hasOwn(kinds, name))
  if (unknown) throw new Refusal(400, { error: `There is no "${unknown}" to change` })
  // Checks only the fields that the change contains, so that a change may be partial.
  expectFields(change, Object.fromEntries(Object.entries(kinds).filter(([name]) => name in change)))
}

/** Steers the shop from outside; README.md lists what can be done. */
export const shopControlService: Service = ({ world }) => {
  const describe = ({ id, title, variants }: Product) => ({
    id,
    title: say(title, 'en'),
    variants: variants.map(({ sku, label }) => ({
      sku,
      label: say(label, 'en'),
      ...stockOf(world, sku),
    })),
  })
  return {
    'GET /control/products': ({ query }) => ({
      json: productsIn(query.get('market') ?? 'US').map(describe),
    }),
    async 'PATCH /control/products/:sku'(call) {
      const { sku = '' } = call.params
      const product = findProduct(sku)
      // findProduct may also find a product by something other than a variant's SKU, but changes
      // are stored by SKU, so only an exact SKU is accepted.
      if (!product?.variants.some(variant => variant.sku === sku))
        throw new Refusal(404, { error: `No SKU "${sku}"` })
      const change = await call.json()
      expectChange(change, kindsOfChange)
      // Merged over earlier changes: setting inStock and later retail keeps both, and a repeated
      // field takes the newer value.
      productChanges(world).set(sku, { ...productChanges(world).get(sku), ...change })
      return { json: describe(product) }
    },

    'GET /control/sales': () => ({ json: sales(world) }),
    async 'PATCH /control/sales/:name'(call) {
      const { name = '' } = call.params
      const change = await call.json()
      expectChange(change, kindsOfSale)
      // Taken out here so that the two spans do not end up as fields of the sale.
      const { startsIn, endsIn, ...rest } = change as SaleChange
      const now = Date.now()
      let sale = sales(world).find(each => each.eventName === name)
      // An unknown name creates the sale: one hour from now, in every market and enabled. It is
      // pushed into the world's own list, and the fields of the change are then laid over these
      // defaults.
      if (!sale) {
        sale = {
          eventName: name,
          startTimestamp: now,
          endTimestamp: now + 3_600_000,
          markets: markets.map(({ country }) => country),
          eventEnabled: true,
        }
        sales(world).push(sale)
      }
      Object.assign(sale, rest)
      // Compared with undefined because 0 is a real value and means now. Both times start from the
      // same now: -1 and 600 give a sale of 601 seconds.
      if (startsIn !== undefined) sale.startTimestamp = now + startsIn * 1000
      if (endsIn !== undefined) sale.endTimestamp = now + endsIn * 1000
      return { json: sale }
    },
  }
}
