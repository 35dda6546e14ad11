import { createContext, type ReactNode } from 'react'
import { useBehindFirstPage } from '../navigation/useBehindFirstPage'

/** Whether there is somebody who looks after the cart */
export const CartContext = createContext(false)

const load = async () => (await import('./shopCart')).followCart

/** Keeps the shop's cart in step with who is signed in and where they shop. */
export function CartProvider({ children }: { children: ReactNode }) {
  useBehindFirstPage(load)
  return <CartContext.Provider value>{children}</CartContext.Provider>
}
