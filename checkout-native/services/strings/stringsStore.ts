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

type Place = [country: string, language: string, environment: string]

async function fetchSections(
  names: SectionName[],
  [country, language, environment]: Place,
): Promise<CheckoutStrings> {
  const types = [...new Set(names.map(name => contentTypes[name]))]
  const question = { contentTypeUIDs: types, country, language }
  const entries = await getStack(environment).getSingletonEntries(question)
  const byType = new Map<string, Entry>(types.map((type, index) => [type, entries[index] ?? {}]))
  // Groups and lists of texts are known to the screens that show them.
  return makeStrings(name => (byType.get(contentTypes[name]) ?? {}) as Section)
}

export const fetchStrings = (...place: Place) => fetchSections(sectionNames, place)

let asked: Place | undefined
/** Loads that have not ended yet */
let underWay = 0

const isEmpty = (section: Section) => Object.keys(section).length === 0

async function load(names: SectionName[], place: Place) {
  const isAsked = () => String(place) === String(asked)
  const isNew = !isAsked()
  asked = place
  underWay += 1
  const loaded = await fetchSections(names, place).finally(() => {
    underWay -= 1
  })
  // Meanwhile another language was chosen.
  if (!isAsked()) return
  const held = useStringsStore.getState()
  useStringsStore.setState(
    makeStrings(name => (isEmpty(loaded[name]) && !isNew ? held[name] : loaded[name])),
  )
}

/** Loads the texts of a market in a language. One that does not come again stays as it is. */
export const initStrings = (...place: Place) => load(sectionNames, place)

/** For whoever opens the checkout: some texts may not have come when the app started. */
export async function loadMissingStrings() {
  const held = useStringsStore.getState()
  const missing = sectionNames.filter(name => isEmpty(held[name]))
  if (asked && underWay === 0 && missing.length > 0) await load(missing, asked)
}
