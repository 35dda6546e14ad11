/** What else goes well with a routine. */
export const all_corvessa_routine_consideration_set = {
  title: 'Products to consider with routines',
  consideration_sets: [
    { routine_type: 0, products: [{ sku: '01108901' }, { sku: '01109101' }] },
    { routine_type: 1, products: [{ sku: '01109001' }, { sku: '01109101' }] },
    { routine_type: 2, products: [{ sku: '01109001' }, { sku: '01108701' }] },
  ],
}
