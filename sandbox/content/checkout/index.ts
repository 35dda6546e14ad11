export * from './all_cart_general_strings.ts'
export * from './all_cart_scan_card_strings.ts'
export * from './all_cart_search_strings.ts'
export * from './all_payment_component.ts'
