import { create } from 'zustand'
import { type Entry, getStack } from './contentStack'

/** Each section of the texts with the content type whose one entry it is */
const contentTypes = {
  general: 'cart_general_strings',
  loyalty: 'cart_loyalty_strings',
  ops: 'cart_ops_strings',
  scanCard: 'cart_scan_card_strings',
  search: 'cart_search_strings',
  common: 'Common_Strings',
  zrm: 'checkout_zrm_strings',
  cart: 'checkout_cart_strings',
  checkoutCommon: 'checkout_common_strings',
  error: 'checkout_error_strings',
  orderConfirmation: 'checkout_order_confirmation_strings',
  review: 'checkout_review_strings',
  shipMethod: 'checkout_ship_method_strings',
  shippingComponent: 'shipping_component',
  subscription: 'checkout_zrm_strings',
  paymentComponent: 'payment_component',
  account: 'account_settings',
  waitingRoom: 'checkout_wr_strings',
  subscriptionManage: 'subscription_manage_strings',
} as const

type SectionName = keyof typeof contentTypes

/** Texts by their keys in camel case. Any may be missing. */
type Section = { [key: string]: string | undefined }

export type CheckoutStrings = { [Name in SectionName]: Section }

const sectionNames = Object.keys(contentTypes) as SectionName[]

const makeStrings = (sectionOf: (name: SectionName) => Section) =>
  Object.fromEntries(sectionNames.map(name => [name, sectionOf(name)])) as CheckoutStrings

/** What the cart and the checkout say; each section is empty until it has come. */
export const useStringsStore = create<CheckoutStrings>()(() => makeStrings(() => ({})))

/** A text as it is now, for what does not draw */
export const getString = (section: SectionName, key: string): string | undefined =>
  useStringsStore.getState()[section][key]

export async function fetchStrings(
  country: string,
  language: string,
  environment: string,
): Promise<CheckoutStrings> {
  const types = [...new Set(Object.values(contentTypes))]
  const question = { contentTypeUIDs: types, country, language }
  const entries = await getStack(environment).getSingletonEntries(question)
  const byType = new Map<string, Entry>(types.map((type, index) => [type, entries[index] ?? {}]))
  // Groups and lists of texts are known to the screens that show them.
  return makeStrings(name => byType.get(contentTypes[name]) as Section)
}

let asked = ''

/** Loads the texts of a market in a language. One that does not come again stays as it is. */
export async function initStrings(country: string, language: string, environment: string) {
  const place = `${country} ${language} ${environment}`
  const isNew = place !== asked
  asked = place
  const loaded = await fetchStrings(country, language, environment)
  // Meanwhile another language was chosen.
  if (place !== asked) return
  const held = useStringsStore.getState()
  const isEmpty = (section: Section) => Object.keys(section).length === 0
  useStringsStore.setState(
    makeStrings(name => (isEmpty(loaded[name]) && !isNew ? held[name] : loaded[name])),
  )
}
