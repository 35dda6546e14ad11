/** Beside a routine, with a button for the cart where a product can be bought at once. */
export const all_corvessa_routine_product_set = {
  title: 'Products for routines',
  product_sets: [
    {
      routine_type: 0,
      products: [
        { sku: '01108601', show_cart: true },
        { sku: '01109001', show_cart: true },
      ],
    },
    {
      routine_type: 1,
      products: [
        { sku: '01108701', show_cart: true },
        { sku: '01108901', show_cart: false },
      ],
    },
    { routine_type: 2, products: [{ sku: '01108801', show_cart: true }] },
  ],
}
