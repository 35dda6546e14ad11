import { rememberBuyer } from '@qv/services/cart/cartMarket'
import { useState } from 'react'
import { Cart } from '../services/cart/Cart'
import { setCart, useCartStore } from '../services/cart/cartStore'
import type { LineItem } from '../services/cart/LineItem'
import { setLineQuantity, toggleItemOnetime } from '../services/cart/nativeCart'
import { isTooMany, lineKey } from './lineChoice'

const getCart = () => useCartStore.getState().cart

/** Shows a quantity ahead of the service's answer, after which the cart is shown as that says. */
function showQuantity(line: LineItem, quantity: number) {
  const cart = getCart()
  const lineItems = cart.lineItems.map(each => ({
    ...each.toJSON(),
    quantity: each === line ? quantity : each.quantity,
  }))
  setCart(new Cart({ ...cart.toJSON(), lineItems }))
}

function lineChanges() {
  const isSameBuyer = rememberBuyer()
  /** The line as it is by now. A change that comes late is not for the next person's cart. */
  const find = (line: LineItem) =>
    isSameBuyer() ? getCart().lineItems.find(each => lineKey(each) === lineKey(line)) : undefined

  return {
    async onRemove(line: LineItem) {
      const now = find(line)
      return now ? setLineQuantity(now, 0) : false
    },
    async onChangeQty(line: LineItem, quantity: number) {
      const now = find(line)
      if (!now || quantity === now.quantity || isTooMany(now, quantity)) return false
      showQuantity(now, quantity)
      return setLineQuantity(now, quantity)
    },
    async onToggleOnetime(line: LineItem, oneTime: boolean) {
      const now = find(line)
      return now && now.oneTime !== oneTime ? toggleItemOnetime(now) : false
    },
  }
}

/** How the lines are changed that whoever opens the screen sees. */
export const useLineChanges = () => useState(lineChanges)[0]
