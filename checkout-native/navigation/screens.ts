/*
 * Holds the table of the checkout's routes: for each its component or the way to load it, its
 * title, whether one can go back, and which messages go with it. The stack reads the table to
 * register the screens, and the navigation helpers take their route names and parameters from
 * `CheckoutRoutes`. Apart from the cart, each entry gives a loader that resolves to the component
 * itself. Those with address fields go through `withAddressForm`, which waits for the form as
 * well.
 */
import type { CommonStrings } from '@qv/services/cms/commonStrings'
import type { ComponentType } from 'react'
import { CartScreen } from '../cart/CartScreen'
import type { CategoryType } from '../services/messages/Message'
import type { CheckoutStrings } from '../services/strings/stringsStore'

/** The routes of the checkout. Its screens reach each other by these names. */
export const Screens = {
  AddPayment: 'Add Payment',
  EditPayment: 'Edit Payment',
  Cart: 'Cart',
  EditShipAddress: 'Edit Shipping Address',
  ConfirmShipAddress: 'Confirm Shipping Address',
  EditShipMethod: 'Edit Ship Method',
  EditSubscription: 'Edit Subscription',
  OrderConfirmation: 'Order Confirmation',
  SubscriptionConfirmation: 'Subscription Confirmation',
  OrderSummary: 'Order Summary',
  OrderPayment: 'Order Payment',
  ScanCard: 'Scan Card',
  SelectPayment: 'Select Payment',
  SelectShipAddress: 'Select Shipping Address',
  FatalError: 'Fatal Error',
  AddToSubscription: 'Add To Subscription',
  SubscriptionShipWhen: 'Subscription Type',
} as const

/**
 * The values of `Screens`, such as 'Add Payment', not its keys. As `screens` is a `Record` over
 * this union, a name added above does not compile until it has an entry below.
 */
type RouteName = (typeof Screens)[keyof typeof Screens]

/**
 * Routes that cannot be opened without parameters. Any name not listed here takes none.
 */
type OwnParams = {
  'Order Payment': { redirectUrl: string }
  /** The number alone: a route outlives its screen, and may be logged. */
  'Edit Payment': { payment: { bePaymentTypeId?: number } }
  'Confirm Shipping Address': { validationResults: object }
}

export type CheckoutRoutes = {
  /**
   * So 'Edit Payment' gives `{ payment: … }` and 'Cart' gives `undefined`. The mapping runs over
   * the route names, so a misspelt key in `OwnParams` would be passed over without a type error.
   */
  [Name in RouteName]: Name extends keyof OwnParams ? OwnParams[Name] : undefined
}

/** Only the first one comes along with the stack, the others load when they are first opened. */
type Loading =
  | { screen: ComponentType; load?: undefined }
  | { screen?: undefined; load: () => Promise<ComponentType> }

/**
 * The union in `Loading` makes an entry have either `screen` or `load`, which the stack relies on
 * when it falls back from one to the other.
 */
type CheckoutScreen = Loading & {
  title: (texts: CheckoutStrings, common: CommonStrings) => string | undefined
  /** What was done cannot be taken back. */
  hasNoWayBack?: boolean
  /** The messages that go when somebody leaves */
  clears?: CategoryType
}

/** A screen with the address fields, which is drawn whole at once */
const withAddressForm = (load: () => Promise<ComponentType>) => async () => {
  // Imported on demand too, so that the form's loader does not come along with this table.
  const { loadAddressForm } = await import('../addresses/loadAddressForm')
  // Both loads run side by side, and the slower one sets the pace. If either fails, the whole
  // promise rejects, so the screen does not appear without its fields.
  const [screen] = await Promise.all([load(), loadAddressForm()])
  return screen
}

/** A title that the CMS has among its shared texts, where it has one */
const shared =
  (key: string, title: string): CheckoutScreen['title'] =>
  (_texts, common) =>
    common[key] || title

/** In the order of registration; the stack begins with the first. */
export const screens: Record<RouteName, CheckoutScreen> = {
  Cart: {
    screen: CartScreen,
    // The checkout's own text comes first, then the shared one, then the plain word. With `||` an
    // empty text is passed over like a missing one. The last step matters because the cart is
    // shown even when no texts have come.
    title: ({ general }, { cart }) => general.cartHeader || cart || 'Cart',
    clears: 'CART',
  },
  'Scan Card': {
    // The bundler finds the module by the literal path, so a helper that took the path as an
    // argument could not replace these imports. The named export is picked out because the stack
    // wants a component, not a module.
    load: async () => (await import('../scanCards/ScanCardScreen')).ScanCardScreen,
    title: shared('scanCards', 'Scan Cards'),
    clears: 'SCAN_CARD',
  },
  'Add To Subscription': {
    load: async () => (await import('../subscription/add/AddToSubscription')).AddToSubscription,
    title: shared('addToSubscription', 'Add To Subscription'),
    clears: 'ADD_TO_SUBCRIPTION',
  },
  'Subscription Type': {
    load: async () => (await import('../subscription/ShipWhen')).ShipWhen,
    title: shared('subscriptionType', 'Subscription Type'),
  },
  'Edit Ship Method': {
    load: async () =>
      (await import('../shipping/method/EditShipMethodScreen')).EditShipMethodScreen,
    // No English fallback here: the title is undefined while the text is missing. Only the cart
    // and the titles made by `shared` have one.
    title: ({ shipMethod }) => shipMethod.shippingMethodTitle,
  },
  'Select Payment': {
    load: async () => (await import('../payment/SelectPaymentScreen')).SelectPaymentScreen,
    title: ({ paymentComponent }) => paymentComponent.paymentSectionTitle,
    clears: 'PAYMENT_SELECT',
  },
  'Add Payment': {
    load: withAddressForm(
      async () => (await import('../payment/form/AddPaymentScreen')).AddPaymentScreen,
    ),
    title: ({ paymentComponent }) => paymentComponent.addNewPaymentSectionTitle,
    clears: 'PAYMENT_FORM',
  },
  'Edit Payment': {
    load: withAddressForm(
      async () => (await import('../payment/form/EditPaymentScreen')).EditPaymentScreen,
    ),
    // Shares its message category with 'Add Payment', so leaving either form clears the messages
    // of both.
    title: ({ paymentComponent }) => paymentComponent.editPaymentSectionTitle,
    clears: 'PAYMENT_FORM',
  },
  'Order Confirmation': {
    load: async () =>
      (await import('../confirmation/OrderConfirmationScreen')).OrderConfirmationScreen,
    // `hasNoWayBack` does two things in the stack: it hides the back arrow, and it lets the screen
    // show before the texts are there. The title may therefore be filled in later.
    title: ({ orderConfirmation }) => orderConfirmation.orderConfirmationTitle,
    hasNoWayBack: true,
    clears: 'CONFIRMATION',
  },
  'Subscription Confirmation': {
    load: async () =>
      (await import('../subscription/add/SubscriptionConfirmationScreen'))
        .SubscriptionConfirmationScreen,
    title: shared('subscriptionConfirmation', 'Subscription Confirmation'),
    hasNoWayBack: true,
    clears: 'SUBSCRIPTION_CONFIRMATION',
  },
  'Order Summary': {
    load: async () => (await import('../summary/OrderSummaryScreen')).OrderSummaryScreen,
    title: ({ checkoutCommon }) => checkoutCommon.orderCheckoutTitle,
    clears: 'CHECKOUT',
  },
  'Order Payment': {
    // Without `clears`, leaving this screen keeps the messages as they are.
    load: async () => (await import('../confirmation/OrderPaymentScreen')).OrderPaymentScreen,
    title: ({ paymentComponent }) => paymentComponent.billingSectionTitle,
    hasNoWayBack: true,
  },
  'Select Shipping Address': {
    load: withAddressForm(
      async () =>
        (await import('../shipping/address/SelectShippingAddressScreen'))
          .SelectShippingAddressScreen,
    ),
    title: ({ shippingComponent }) => shippingComponent.shippingInformation,
  },
  'Edit Shipping Address': {
    load: withAddressForm(
      async () =>
        (await import('../shipping/address/EditShippingAddressScreen')).EditShippingAddressScreen,
    ),
    title: ({ shippingComponent }) => shippingComponent.shippingInformation,
    clears: 'SHIPPING_ADDRESS_FORM',
  },
  'Confirm Shipping Address': {
    load: withAddressForm(
      async () =>
        (await import('../shipping/address/ConfirmShippingAddressScreen'))
          .ConfirmShippingAddressScreen,
    ),
    title: ({ shippingComponent }) => shippingComponent.shippingInformation,
    clears: 'SHIPPING_ADDRESS',
  },
  'Edit Subscription': {
    load: async () =>
      (await import('../subscription/EditSubscriptionScreen')).EditSubscriptionScreen,
    title: ({ subscription }) => subscription.zrmOptions,
  },
  'Fatal Error': {
    // `openOverCart` may put this screen and the two confirmations right above the cart, by name
    // alone. They must therefore do without parameters.
    load: async () => (await import('../summary/FatalErrorScreen')).FatalErrorScreen,
    title: ({ shippingComponent }) => shippingComponent.error,
    hasNoWayBack: true,
  },
}
