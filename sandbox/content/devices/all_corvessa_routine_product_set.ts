/** Beside a routine, with a button for the cart where a product can be bought at once. */
export const all_corvessa_routine_product_set = {
  title: 'Products for routines',
  product_sets: [
    { routine_type: 0, products: [{ sku: '01103412', show_cart: true }] },
    {
      routine_type: 1,
      products: [
        { sku: '01103413', show_cart: true },
        { sku: '01103415', show_cart: false },
      ],
    },
    { routine_type: 2, products: [{ sku: '01103414', show_cart: true }] },
  ],
}
