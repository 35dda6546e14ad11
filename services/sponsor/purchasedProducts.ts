/*
 * Keeps a person's purchased products in memory and, through `persist`, in the phone's storage.
 * Each update replaces the whole list with a sorted one, and the clearing function is registered
 * with the session, so that the list goes when the person does.
 */
import { create } from 'zustand'
import { persist } from 'zustand/middleware'
import { forgetWithPerson } from '../signIn/session'
import { storedState } from '../storedState'

type PurchasedProduct = { sku: string; [field: string]: unknown }

type PurchasedProductsStore = {
  products: PurchasedProduct[]
  updateProducts: (products: PurchasedProduct[]) => void
  clearPurchasedProducts: () => void
}

/** Sorts the list itself by SKU as text, greatest first. */
export const sortProductsBySku = <T extends { sku: string }>(products: T[]): T[] =>
  products.sort((a, b) => (a.sku < b.sku ? 1 : a.sku > b.sku ? -1 : 0))

export const usePurchasedProductsStore = create<PurchasedProductsStore>()(
  persist(
    set => ({
      products: [],
      // Sorting works in place, so the copy leaves the caller's array in its own order: `A1`, `B2`
      // is kept as `B2`, `A1`.
      updateProducts: products => set({ products: sortProductsBySku([...products]) }),
      clearPurchasedProducts: () => set({ products: [] }),
    }),
    {
      name: 'purchased-products-storage',
      storage: storedState(),
      partialize: ({ products }) => ({ products }),
    },
  ),
)

export const clearProductsStore = async () =>
  usePurchasedProductsStore.getState().clearPurchasedProducts()

forgetWithPerson(clearProductsStore)
