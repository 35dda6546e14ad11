type Item = { purchaseTypes?: { buyOnce?: boolean | null; subscription?: boolean | null } | null }

/** In which ways something can be bought; without a word about it, in both. */
export function getItemPurchaseTypes({ purchaseTypes }: Item) {
  const canOrder = purchaseTypes ? Boolean(purchaseTypes.buyOnce) : true
  const canSubscribe = purchaseTypes ? Boolean(purchaseTypes.subscription) : true
  return {
    canOrder,
    canSubscribe,
    orderOnly: canOrder && !canSubscribe,
    subscriptionOnly: canSubscribe && !canOrder,
  }
}
