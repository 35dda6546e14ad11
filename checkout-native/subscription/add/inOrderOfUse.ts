import type { Subscription } from '../../services/subscription/Subscription'

const dayOf = ({ nextDeliveryDate }: Subscription) =>
  new Date(nextDeliveryDate ?? Number.NaN).getTime() || Number.POSITIVE_INFINITY

/** First those that can be changed, and of these the one that comes next */
export const inOrderOfUse = (subscriptions: Subscription[]): Subscription[] =>
  [...subscriptions].sort(
    (a, b) =>
      Number(Boolean(b.editable)) - Number(Boolean(a.editable)) ||
      // Two without a date are infinitely far away, and their distance is no number.
      dayOf(a) - dayOf(b) ||
      0,
  )
