export * from '../order/checkoutStore'
