/** What goes well with a treatment */
export const all_product_upsell_skus = { product_upsell_skus: '01908201, 01110601, 01120801' }
