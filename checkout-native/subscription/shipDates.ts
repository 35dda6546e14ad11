import type { OptionsClient } from '../services/subscription/OptionsClient'
import type { ShipDate } from '../services/subscription/ShipDate'
import { SubscriptionType } from '../services/subscription/SubscriptionType'
import { useSubscriptionStore } from '../services/subscription/subscriptionStore'

const { IMMEDIATE, FUTURE, DEFAULT, ALWAYS } = SubscriptionType

const isSameDay = (one: ShipDate, other: ShipDate | null | undefined) =>
  one.year === other?.year && one.month === other.month && one.dayOfMonth === other.dayOfMonth

/**
 * After a first order that goes out at once, the others come on the market's day, unless the market
 * lets people choose another.
 */
export const canChooseDay = (options: OptionsClient, { name }: SubscriptionType) =>
  name === FUTURE || name === ALWAYS || options.allowShipImmediateRecurringDateChange

/** The days to choose from, each number once: days 29 to 31 can roll on into the next month. */
export function findShipDays(options: OptionsClient, type: SubscriptionType): ShipDate[] {
  const days = new Map<number, ShipDate>()
  for (const date of options.getAvailableShipDays(type)) {
    const held = days.get(date.dayOfMonth)
    if (!held || date.formatted < held.formatted) days.set(date.dayOfMonth, date)
  }
  return [...days.values()]
}

/** When the first order of a subscription goes out, if the next ones come on `monthly` */
const findFirstDate = (options: OptionsClient, type?: SubscriptionType, monthly?: ShipDate) =>
  type?.isImmediate && !options.useDefaultForImmediateFirst ? options.today : monthly

/**
 * Has the orders of a subscription come on a day; without one, on that which the market proposes.
 * Where there is no type to choose, the first order waits for that day, too.
 */
export function chooseShipDate(
  options: OptionsClient,
  type?: SubscriptionType,
  date = options.getDefaultRecurringDate(type),
) {
  const store = useSubscriptionStore.getState()
  store.setZrmDeliveryDate(date ?? null)
  store.setZrmFirstShipDate(findFirstDate(options, type, date) ?? null)
}

/** Whoever has agreed to the terms with something that is no longer offered is asked once more. */
function askForAgreement() {
  const store = useSubscriptionStore.getState()
  store.setSubscriptionTncAgree(false)
  store.setSubscriptionComplete(false)
}

/** A day that was chosen before stays, as long as it is still on offer. */
export function keepShipDate(options: OptionsClient, type: SubscriptionType) {
  const chosen = useSubscriptionStore.getState().zrmDeliveryDate
  const proposed = options.getDefaultRecurringDate(type)
  const kept = [proposed, ...findShipDays(options, type)].find(day => day && isSameDay(day, chosen))
  if (!kept && (chosen || proposed)) askForAgreement()
  chooseShipDate(options, type, kept)
}

/** Whoever goes on as before keeps their day. Another type begins with the one that is proposed. */
export function chooseSubscriptionType(options: OptionsClient, type?: SubscriptionType) {
  const { selectedSubscriptionType: former, setSelectedSubscriptionType } =
    useSubscriptionStore.getState()
  if (type?.equals(former)) return keepShipDate(options, type)
  if (former && !findOffers(options).some(offer => offer.type.equals(former))) askForAgreement()
  chooseShipDate(options, type)
  setSelectedSubscriptionType(type ?? null)
}

/** Whether the market alone says on which day the first order goes out, with all that is in it */
export const isDayGiven = (options: OptionsClient): boolean =>
  !options.showZrmShipWhen(true) && Boolean(options.getDefaultRecurringDate())

/**
 * Where a cart with monthly products leads: to the choice of their type, where the market has one or
 * nobody knows yet. Else they come on the day that the market proposes.
 */
export function beginSubscription(options: OptionsClient | undefined) {
  if (!options || options.showZrmShipWhen(true)) return 'Subscription Type'
  chooseSubscriptionType(options)
  return 'Order Summary'
}

type Offer = {
  label: 'shipImmediateLabel' | 'shipFutureLabel' | 'defaultShipLabel' | 'shipAlwaysLabel'
  type: SubscriptionType
}

/** What people can choose between; in some markets, nothing. */
export function findOffers(options: OptionsClient): Offer[] {
  const beginsWithDefault = options.useDefaultForImmediateFirst
  switch (options.mode) {
    case 'immediateFuture':
      return [
        { label: 'shipImmediateLabel', type: new SubscriptionType(IMMEDIATE, true) },
        { label: 'shipFutureLabel', type: new SubscriptionType(FUTURE, false) },
      ]
    case 'defaultAlways':
      return [
        { label: 'defaultShipLabel', type: new SubscriptionType(DEFAULT, beginsWithDefault) },
        { label: 'shipAlwaysLabel', type: new SubscriptionType(ALWAYS, false) },
      ]
    default:
      return []
  }
}
