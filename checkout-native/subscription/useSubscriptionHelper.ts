import { useLocalization } from '@qv/services/localization/localization'
import { useRef } from 'react'
import { getMonth, getOrdinalDay } from '../confirmation/dates'
import type { ShipDate } from '../services/subscription/ShipDate'
import { SubscriptionType } from '../services/subscription/SubscriptionType'
import type { Schedule } from '../services/subscription/schedule'
import { useSubscriptionStore } from '../services/subscription/subscriptionStore'
import { type SubscriptionTexts, useSubscriptionTexts } from './subscriptionTexts'

type Described = {
  firstShipTextSmall: string
  recurringShipDayTextSmall: string
  /** All that there is to say about when the orders come */
  shipText: string
}

type ShipTexts = Described & {
  /** The same for the thanks, which say at least that the order recurs */
  thanksText: string | undefined
}

type Dates = { first: ShipDate; monthly: ShipDate; type: Schedule['type'] }

function describeDates(
  { first, monthly, type }: Dates,
  texts: SubscriptionTexts,
  language: string,
): Described {
  const monthlyDay = () => String(getOrdinalDay(monthly.dayOfMonth, language))
  const withFirstDay = (text = '') =>
    text
      .replace('{shipDay}', () => String(getOrdinalDay(first.dayOfMonth, language)))
      .replace('{shipMonth}', () => getMonth(new Date(first.year, first.month - 1, 1), language))
  const beginsNow =
    type?.name === SubscriptionType.IMMEDIATE || type?.name === SubscriptionType.ALWAYS
  const recurringOrderText = beginsNow
    ? texts.recurringOrderTextImmediate
    : texts.recurringOrderTextFuture
  const small = texts.smallShipTextFields
  return {
    firstShipTextSmall: withFirstDay(small?.firstShipTextSmall),
    recurringShipDayTextSmall: (small?.recurringShipDayTextSmall ?? '').replace(
      '{day}',
      monthlyDay,
    ),
    shipText: [
      withFirstDay(texts.firstOrderText),
      (recurringOrderText ?? '').replace('{recurDay}', monthlyDay),
      texts.manageYourZrmText ?? '',
    ].join(' '),
  }
}

/** Where only the service knows the days, people read again what they have chosen. */
function describeChoice(type: Schedule['type'], texts: SubscriptionTexts): Described {
  const choice = type?.name === SubscriptionType.DEFAULT ? texts.defaultShipLabel : undefined
  return {
    firstShipTextSmall: '',
    recurringShipDayTextSmall: choice ?? '',
    shipText: [choice, texts.manageYourZrmText].filter(Boolean).join('\n'),
  }
}

/** When the orders of a subscription come, as texts */
export function useShipTexts({ first, monthly, type }: Schedule): ShipTexts {
  const texts = useSubscriptionTexts()
  const { language } = useLocalization().locale
  // Chinese comes with its script, which no tag of a language takes.
  const tag = language?.split('-')[0]
  const described =
    first && monthly && tag
      ? describeDates({ first, monthly, type }, texts, tag)
      : describeChoice(type, texts)
  return { ...described, thanksText: described.shipText.trim() || texts.zrmOptions }
}

/**
 * The same for what is chosen now. Who shows them keeps the last ones when the choices are emptied after
 * the order. `day` counts more than those.
 */
export function useSubscriptionHelper(day?: ShipDate): ShipTexts {
  const first = useSubscriptionStore(s => day ?? s.zrmFirstShipDate)
  const monthly = useSubscriptionStore(s => day ?? s.zrmDeliveryDate)
  const type = useSubscriptionStore(s => s.selectedSubscriptionType) ?? undefined
  const texts = useShipTexts({ first, monthly, type })
  const last = useRef<ShipTexts>(undefined)
  if (type || (first && monthly)) last.current = texts
  return last.current ?? texts
}
