export const MessageType = { INFO: 'INFO', ERROR: 'ERROR' } as const
export type MessageType = keyof typeof MessageType

/** Where a message belongs: mostly the screen that shows it. */
export const CategoryType = {
  CART: 'CART',
  SCAN_CARD: 'SCAN_CARD',
  CHECKOUT: 'CHECKOUT',
  CONFIRMATION: 'CONFIRMATION',
  SHIPPING_ADDRESS: 'SHIPPING_ADDRESS',
  SHIPPING_ADDRESS_FORM: 'SHIPPING_ADDRESS_FORM',
  SHIPPING_ADDRESS_SELECT: 'SHIPPING_ADDRESS_SELECT',
  SHIPPING_METHOD: 'SHIPPING_METHOD',
  SUBSCRIPTION: 'SUBSCRIPTION',
  PAYMENT: 'PAYMENT',
  PAYMENT_FORM: 'PAYMENT_FORM',
  PAYMENT_SELECT: 'PAYMENT_SELECT',
  REVIEW: 'REVIEW',
  ADD_TO_SUBCRIPTION: 'ADD_TO_SUBCRIPTION',
  SUBSCRIPTION_CONFIRMATION: 'SUBSCRIPTION_CONFIRMATION',
  FATAL_ERROR: 'FATAL_ERROR',
} as const
export type CategoryType = keyof typeof CategoryType

let made = 0

/** Something that the cart or the checkout tells the person */
export class Message {
  /** Its number among all since the app's start */
  readonly ord = String(made++)
  readonly text: string
  /** Not shown */
  readonly details: string
  readonly messageType: MessageType
  readonly category: CategoryType
  readonly mustResolve: boolean

  constructor(
    text: string,
    details: string,
    messageType: MessageType,
    category: CategoryType,
    mustResolve = false,
  ) {
    this.text = text
    this.details = details
    this.messageType = messageType
    this.category = category
    this.mustResolve = mustResolve
  }
}
