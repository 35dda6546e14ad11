import { getPartialConfig } from '@qv/services/configuration/remoteConfiguration'
import { describeError } from '@qv/services/logging/describeError'
import type { CheckoutConfiguration } from '../configuration/configStore'
import { getStack } from '../strings/contentStack'
import { type ContractLengthOption, readContractLengths } from './contractLengths'
import {
  addDays,
  addMonth,
  addMonthWithin,
  getLastDayOfMonth,
  getNoonDate,
  withDay,
} from './marketClock'
import { type ShipDate, toShipDate } from './ShipDate'
import { SubscriptionType } from './SubscriptionType'

type CheckoutMap = NonNullable<CheckoutConfiguration['checkout']>
type SubscriptionTexts = { selectContractLengthText?: unknown }

/** 0 for what does not begin with a number */
const readWholeNumber = (value: unknown) => Number.parseInt(String(value), 10) || 0

const upTo = (last: number) => Array.from({ length: last }, (_, index) => index + 1)

/** On which days a market sends out recurring orders. It asks nothing but the phone's clock. */
export class OptionsClient {
  /** The first order goes out at once, or on the chosen day. */
  static readonly IMMEDIATE_FUTURE = 'immediateFuture'
  /** All orders go out on the market's day, or on the chosen one. */
  static readonly DEFAULT_ALWAYS = 'defaultAlways'
  static readonly IMMEDIATE_ONLY = 'immediateOnly'
  static readonly BASIC_OPTIONS = 'basicOptions'

  static readonly IMMEDIATE = SubscriptionType.IMMEDIATE
  static readonly FUTURE = SubscriptionType.FUTURE
  static readonly ALWAYS = SubscriptionType.ALWAYS
  static readonly DEFAULT = SubscriptionType.DEFAULT

  /** One of the first four above, if any */
  readonly mode: string | undefined
  readonly useDefaultForImmediateFirst: boolean
  readonly useDefaultForShipDayRecur: boolean
  readonly showContractLengths: boolean
  readonly contractLengths: ContractLengthOption[]
  readonly allowShipImmediateRecurringDateChange: boolean

  readonly #market: string
  readonly #startsNextMonth: boolean
  readonly #prefersNextAvailable: boolean
  readonly #disabledDays: number[]
  /** For so many days after today nothing can be sent. */
  readonly #blackoutPeriod: number
  readonly #defaultDay: number

  constructor(configuration: CheckoutMap, texts: SubscriptionTexts, market: string) {
    const { contractLengths, zrmDisabledDates } = configuration
    this.mode = configuration.zrmMode
    this.useDefaultForImmediateFirst = Boolean(configuration.useDfltShipDayFirst)
    this.useDefaultForShipDayRecur = Boolean(configuration.useDfltShipDayRecur)
    this.showContractLengths = Boolean(configuration.showContractLengths)
    this.contractLengths = readContractLengths(
      contractLengths,
      String(texts.selectContractLengthText ?? ''),
    )
    this.allowShipImmediateRecurringDateChange = Boolean(configuration.allowSIRecurDateChange)
    this.#market = market
    this.#startsNextMonth = Boolean(configuration.futureDatesStartNextMonth)
    this.#prefersNextAvailable = Boolean(configuration.defaultNextAvailableFuture)
    this.#disabledDays =
      typeof zrmDisabledDates === 'string' ? zrmDisabledDates.split(',').map(readWholeNumber) : []
    this.#blackoutPeriod = readWholeNumber(configuration.zrmBlackoutPeriod)
    this.#defaultDay = readWholeNumber(configuration.defaultZRMShipDate) || 15
  }

  get today(): ShipDate {
    return toShipDate(this.#now())
  }

  /** Whether people are asked when their recurring order shall begin */
  showZrmShipWhen(isWanted = false): boolean {
    const { IMMEDIATE_FUTURE, DEFAULT_ALWAYS } = OptionsClient
    return isWanted && (this.mode === IMMEDIATE_FUTURE || this.mode === DEFAULT_ALWAYS)
  }

  /** The days to choose from. They rise by their number in the month, not by their date. */
  getAvailableShipDays(type?: SubscriptionType): ShipDate[] {
    const choose = () => (this.#startsNextMonth ? this.#getDaysOfNextMonth() : this.#getNextDays())
    switch (this.mode) {
      case OptionsClient.IMMEDIATE_FUTURE:
        return choose()
      case OptionsClient.DEFAULT_ALWAYS:
        return type?.name === OptionsClient.ALWAYS ? choose() : []
      case OptionsClient.IMMEDIATE_ONLY:
        return this.allowShipImmediateRecurringDateChange ? choose() : []
      case OptionsClient.BASIC_OPTIONS:
        return this.#getNextDays()
      default:
        return []
    }
  }

  /** The day of a recurring order for which none was chosen, if the market has one */
  getDefaultRecurringDate(type?: SubscriptionType): ShipDate | undefined {
    const days = this.getAvailableShipDays(type)
    const base = this.#getBaseDate(type, days[0])
    if (!base) return undefined
    const wanted = toShipDate(base)
    if (this.#prefersNextAvailable && !type?.isImmediate) {
      const next = this.#findNextThisMonth(days)
      if (next) return next
      // Else it may have passed already.
      const isOffered = days.some(day => day.formatted === wanted.formatted)
      if (isOffered || days.length === 0) return wanted
    }
    return days.find(day => day.dayOfMonth === wanted.dayOfMonth) ?? days[0]
  }

  #now = () => getNoonDate(this.#market)

  #isOpen = (date: Date) => !this.#disabledDays.includes(date.getUTCDate())

  /** The next date of each day of the month; the 30th of February is a day in March. */
  #getNextDays(): ShipDate[] {
    const now = this.#now()
    const lastClosed = addDays(now, this.#blackoutPeriod)
    return upTo(31)
      .filter(day => !this.#disabledDays.includes(day))
      .map(day => {
        let date = withDay(now, day)
        while (date <= lastClosed) date = addMonth(date)
        return date
      })
      .filter(this.#isOpen)
      .map(toShipDate)
  }

  /** Without the last day of the month, which no market offers here */
  #getDaysOfNextMonth(): ShipDate[] {
    const now = this.#now()
    const lastClosed = addDays(now, this.#blackoutPeriod)
    const next = addMonth(now)
    return upTo(getLastDayOfMonth(next) - 1)
      .map(day => withDay(next, day))
      .filter(date => date > lastClosed && this.#isOpen(date))
      .map(toShipDate)
  }

  #findNextThisMonth(days: ShipDate[]): ShipDate | undefined {
    const { month, dayOfMonth } = this.today
    return days
      .filter(day => day.month === month && day.dayOfMonth > dayOfMonth)
      .sort((one, other) => one.formatted.localeCompare(other.formatted))[0]
  }

  /** The date whose day of the month a recurring order takes by default */
  #getBaseDate(type: SubscriptionType | undefined, firstOffered?: ShipDate): Date | undefined {
    const now = this.#now()
    const tomorrow = addDays(now, 1)
    // On the last day of a month it is that day itself.
    const next = now.getUTCDate() === getLastDayOfMonth(now) ? now : tomorrow
    const onDefaultDay = (date: Date) => withDay(date, this.#defaultDay)
    const fromTomorrow = (date: Date) => (date < tomorrow ? addMonth(date) : date)
    const usesDefaultDay = this.useDefaultForShipDayRecur || this.useDefaultForImmediateFirst

    switch (this.mode) {
      case OptionsClient.IMMEDIATE_FUTURE: {
        if (type?.name !== OptionsClient.IMMEDIATE)
          return this.#isOpen(next) ? next : addMonthWithin(onDefaultDay(next))
        let date = addMonthWithin(withDay(next, this.today.dayOfMonth))
        if (usesDefaultDay || !this.#isOpen(date)) date = fromTomorrow(onDefaultDay(date))
        const chosen = this.allowShipImmediateRecurringDateChange && firstOffered
        return chosen ? withDay(date, chosen.dayOfMonth) : date
      }
      case OptionsClient.DEFAULT_ALWAYS:
        return fromTomorrow(usesDefaultDay ? onDefaultDay(next) : next)
      case OptionsClient.IMMEDIATE_ONLY:
        return fromTomorrow(this.useDefaultForShipDayRecur ? onDefaultDay(next) : next)
      case OptionsClient.BASIC_OPTIONS:
        return onDefaultDay(next)
      default:
        return undefined
    }
  }
}

const keys = [
  'zrmMode',
  'useDfltShipDayFirst',
  'useDfltShipDayRecur',
  'futureDatesStartNextMonth',
  'zrmDisabledDates',
  'zrmBlackoutPeriod',
  'defaultZRMShipDate',
  'allowSIRecurDateChange',
  'showContractLengths',
  'contractLengths',
  'defaultNextAvailableFuture',
]

type Settings = {
  clientId: string
  country: string
  language: string
  environment: string
  shoppingContext?: string
}

/** The rules of any market, asked anew; undefined when they do not come */
export async function getOptionsClientInstance(
  settings: Settings,
): Promise<OptionsClient | undefined> {
  const { country, language, environment } = settings
  try {
    const [{ Checkout }, [texts]] = await Promise.all([
      getPartialConfig({ Checkout: keys }, settings),
      getStack(environment).getSingletonEntries({
        contentTypeUIDs: ['checkout_zrm_strings'],
        country,
        language,
        mergeWithFallback: true,
      }),
    ])
    if (!Checkout) throw new Error(`There is no configuration of the checkout in ${country}`)
    return new OptionsClient(Checkout, texts ?? {}, country)
  } catch (error) {
    console.error('Failed to get Subscriptino options configuration', describeError(error))
    return undefined
  }
}
