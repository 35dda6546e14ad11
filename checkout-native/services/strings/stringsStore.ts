import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { create } from 'zustand'
import { getMarket } from '../configuration/market'
import { withBuiltIn } from './builtInTexts'
import { getStack } from './contentStack'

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

/** Without these, people would not know what they order, pay and agree to. */
const neededToOrder: SectionName[] = [
  'checkoutCommon',
  'review',
  'shipMethod',
  'shippingComponent',
  'subscription',
  'paymentComponent',
]

const makeStrings = (sectionOf: (name: SectionName) => Section) =>
  Object.fromEntries(sectionNames.map(name => [name, sectionOf(name)])) as CheckoutStrings

/** What the cart and the checkout say; each section is empty until it has been asked for. */
export const useStringsStore = create<CheckoutStrings>()(() => makeStrings(() => ({})))

/** A text as it is now, for what does not draw, and so cannot wait until the texts have come */
export const getString = (name: SectionName, key: string): string | undefined =>
  toSection(name, useStringsStore.getState()[name])[key]

type Load = {
  /** What the CMS has not told yet. That it has no texts for a section is an answer, too. */
  missing: SectionName[]
  /** Loads that have not ended yet */
  underWay: number
}

const useLoadStore = create<Load>()(() => ({ missing: sectionNames, underWay: 0 }))

/** Whether all texts are there that an order needs. Ask again with `loadMissingStrings`. */
export const useOrderTexts = () =>
  useLoadStore(({ missing, underWay }) => {
    if (!neededToOrder.some(name => missing.includes(name))) return 'loaded'
    return underWay > 0 ? 'waiting' : 'failed'
  })

type Place = [country: string, language: string, environment: string]

/** Undefined for a section of which the CMS did not say what it has */
async function fetchSections(names: SectionName[], [country, language, environment]: Place) {
  const types = [...new Set(names.map(name => contentTypes[name]))]
  const question = { contentTypeUIDs: types, country, language }
  const entries = await getStack(environment).getSingletonEntries(question)
  const byType = new Map(types.map((type, index) => [type, entries[index]]))
  return (name: SectionName) => byType.get(contentTypes[name])
}

// An entry can also have groups and lists, whose types the screens that show them know.
const toSection = (name: SectionName, entry: object = {}) =>
  withBuiltIn(name, { ...entry }) as Section

export async function fetchStrings(...place: Place): Promise<CheckoutStrings> {
  const entryOf = await fetchSections(sectionNames, place)
  return makeStrings(name => toSection(name, entryOf(name)))
}

let asked: Place | undefined

async function load(names: SectionName[], place: Place) {
  const isAsked = () => String(place) === String(asked)
  const isNew = !isAsked()
  asked = place
  useLoadStore.setState(({ underWay }) => ({ underWay: underWay + 1 }))
  try {
    const entryOf = await fetchSections(names, place)
    // Meanwhile another language was chosen.
    if (!isAsked()) return
    const { missing } = useLoadStore.getState()
    const held = useStringsStore.getState()
    const isHeld = (name: SectionName) => !isNew && !entryOf(name) && !missing.includes(name)
    useStringsStore.setState(
      makeStrings(name => (isHeld(name) ? held[name] : toSection(name, entryOf(name)))),
    )
    useLoadStore.setState({ missing: sectionNames.filter(name => !entryOf(name) && !isHeld(name)) })
  } finally {
    useLoadStore.setState(({ underWay }) => ({ underWay: underWay - 1 }))
  }
}

/** Loads the texts of a market in a language. One that does not come again stays as it is. */
export const initStrings = (...place: Place) => load(sectionNames, place)

/** Before the start of the checkout has asked for any */
function findPlace(): Place | undefined {
  const { country, environment } = getMarket() ?? {}
  // The CMS has names of its own for some languages.
  const language = getLocalization(LocalizationFormat.CS_JUST_LANGUAGE)
  return country && environment ? [country, language, environment] : undefined
}

/** For whoever opens the checkout: some texts may not have come when the app started. */
export async function loadMissingStrings() {
  const { missing, underWay } = useLoadStore.getState()
  const place = asked ?? findPlace()
  if (place && underWay === 0 && missing.length > 0) await load(missing, place)
}
