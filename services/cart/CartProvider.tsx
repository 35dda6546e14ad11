import { createContext, type ReactNode, useEffect } from 'react'
import { describeError } from '../logging/describeError'
import { useBehindFirstPage } from '../navigation/useBehindFirstPage'

/** Whether there is somebody who looks after the cart */
export const CartContext = createContext(false)

/** Keeps the shop's cart in step with who is signed in and where they shop. */
export function CartProvider({ children }: { children: ReactNode }) {
  useBehindFirstPage(loadFollower)
  return <CartContext.Provider value>{children}</CartContext.Provider>
}
