import { rememberBuyer } from '@qv/services/cart/cartMarket'
import { useState } from 'react'
import { Cart } from '../services/cart/Cart'
import { setCart, useCartStore } from '../services/cart/cartStore'
import { findLine, tellGone } from '../services/cart/changeLine'
import type { LineItem } from '../services/cart/LineItem'
import {
  addToLine,
  removeLine,
  setLineQuantity,
  toggleItemOnetime,
} from '../services/cart/nativeCart'
import { type Amount, isTooMany, quantityFor } from './lineChoice'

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
  const find = (line: LineItem, seen: LineItem[]) =>
    isSameBuyer() ? findLine(getCart().lineItems, line, seen) : undefined
  /** A line of which the cart has nothing any more has just left it while somebody changed it. */
  const miss = (line: LineItem) => {
    const isThere = getCart().lineItems.some(({ sku }) => sku === line.sku)
    return isSameBuyer() && !isThere ? tellGone(line) : false
  }

  return {
    async onRemove(line: LineItem, seen: LineItem[]) {
      const now = find(line, seen)
      return now ? removeLine(now) : false
    },
    async onChangeQty(line: LineItem, amount: Amount, seen: LineItem[]) {
      const now = find(line, seen)
      if (!now) return miss(line)
      const quantity = quantityFor(amount, now.quantity)
      if (quantity === now.quantity || isTooMany(now, quantity)) return false
      showQuantity(now, quantity)
      return 'to' in amount ? setLineQuantity(now, quantity) : addToLine(now, amount.by)
    },
    async onToggleOnetime(line: LineItem, oneTime: boolean, seen: LineItem[]) {
      const now = find(line, seen)
      if (!now) return miss(line)
      return now.oneTime !== oneTime ? toggleItemOnetime(now) : false
    },
  }
}

/** Each gets the lines among which somebody has seen the one that they change. */
export type SeenLineChanges = ReturnType<typeof lineChanges>

/** How the lines are changed that whoever opens the screen sees. */
export const useLineChanges = () => useState(lineChanges)[0]
