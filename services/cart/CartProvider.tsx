import { createContext, type ReactNode, useContext } from 'react'

export type CartContextValue = {
  itemCount: number
  /** False while the market's cart needs a signed-in member and none is known. */
  canCheckout: () => boolean
}

const CartContext = createContext<CartContextValue | undefined>(undefined)

/** The cart stays empty until the app sells products. */
const emptyCart: CartContextValue = { itemCount: 0, canCheckout: () => true }

export const CartProvider = ({ children }: { children: ReactNode }) => (
  <CartContext.Provider value={emptyCart}>{children}</CartContext.Provider>
)

export function useCart(): CartContextValue {
  const cart = useContext(CartContext)
  if (!cart) throw new Error('useCart must be used within a CartProvider')
  return cart
}
