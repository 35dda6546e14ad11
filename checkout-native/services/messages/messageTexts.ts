import { sharedTexts } from '@qv/services/cms/sharedTexts'

/**
 * What people are told of their cart, orders, payments and addresses, by the CMS's names. Each is read
 * where it is shown: taken out of here at the top of a file, it would keep the language of the start.
 */
export const messageTexts = sharedTexts({
  orderNotKnown:
    'We do not know yet whether your order was placed. Please try again: we will look for it first, so it is not placed twice.',
  orderWaitsForPayment:
    'An order of yours waits for its payment. You can pay for it, or order anew.',
  orderNotPaidYet:
    'We have not heard of your payment yet. That can take a while: you can come back later, and nothing is ordered twice.',
  orderWaitsElsewhere:
    'An order from another country ($1) waits for its payment. To pay for it, choose that country again in your account.',
  orderNotPlacedElsewhere:
    'Your order from another country ($1) was not placed, and nothing was charged.',
  orderPlacedElsewhere: 'Your order from another country ($1) was placed',
  orderNotStored:
    'Your phone could not store your order, so we have not sent it. Please make some room on your phone, and try again.',
  orderChangedElsewhere:
    'Your order is no longer as you have seen it, so nothing was ordered yet. Please look at it once more.',
  otherQuantity: 'The price that came is for another quantity. Please have it worked out again.',
  cartChangedElsewhere:
    'Your cart was changed elsewhere, or its products were ordered already. Nothing was ordered now: please look at your cart first.',
  cartNotRead:
    'We could not look at your cart, so nothing was ordered. Please check your connection and try again.',
  lineChangedElsewhere:
    '{product} was changed or ordered elsewhere. Please look at your cart again.',
  recurringOrderNotRead:
    'We could not look at your recurring order, so nothing was added to it. Please try again.',
  recurringOrderGone:
    'This recurring order has been cancelled, so nothing was added to it. Your products are still in your cart.',
  notAddedToRecurring:
    'Your products were not added to your recurring order. They are still in your cart.',
  mayHaveGoneOut:
    'Your recurring order has gone out since, perhaps with the products that you added. They are still in your cart: please look at what you received before you order them again.',
  paymentNotKnown:
    'We do not know yet whether your payment was saved. Please try again in a moment: we will look for it first, so it is not saved twice.',
  chosenPaymentGone:
    'The payment that you chose cannot be used for this order any more. Please choose another.',
  paymentRemovedElsewhere:
    'This payment was removed, so it can no longer be changed. Please go back to choose another one, or to add it again.',
  addressRemovedElsewhere:
    'This address was removed from your saved ones. You can go on with it for this order, or have it saved again.',
})
