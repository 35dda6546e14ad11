/** What else goes well with a routine. */
export const all_corvessa_routine_consideration_set = {
  title: 'Products to consider with routines',
  consideration_sets: [
    { routine_type: 0, products: [{ sku: '01103415' }, { sku: '01103416' }] },
    { routine_type: 1, products: [{ sku: '01103415' }, { sku: '01103417' }] },
    { routine_type: 2, products: [{ sku: '01103416' }, { sku: '01103417' }] },
  ],
}
