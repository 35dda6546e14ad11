/*
 * Supplies English texts for labels that the CMS leaves blank, so that a screen does not show a
 * field or an amount without a name. The table is private; other code reaches it through
 * `withBuiltIn`, which picks the texts of one section and lets `fill` lay them under the editors'
 * entry. The strings store does this both when an entry arrives and when a single text is read, so
 * a section that has not loaded yet still has its built-in texts. A section that is not in the
 * table comes back as a plain copy of its entry.
 */
import { isRecord } from '@qv/services/isRecord'

/** Texts by their keys in camel case, and groups of them */
export type Texts = { [key: string]: string | Texts }

/**
 * One object serves both `subscription` and `zrm` below, as the strings store reads both sections
 * from the same content type; a change here reaches both. Names in braces, such as {recurDay},
 * pass through `fill` untouched, so they have to stay spelled as they are for whoever puts the
 * values in.
 */
const recurring: Texts = {
  zrmOptions: 'Recurring order',
  selectZrmOptionText: 'When should we send your recurring order?',
  firstOrderText: 'Your first order leaves us on {shipMonth} {shipDay}.',
  recurringOrderTextImmediate:
    'After that, we send your products on the {recurDay} of every month.',
  recurringOrderTextFuture: 'The following ones leave us on the {recurDay} of every month.',
  smallShipTextFields: {
    firstShipTextSmall: 'First order: {shipMonth} {shipDay}',
    recurringShipDayTextSmall: 'Then on the {day} of every month',
  },
}

/**
 * What has to have a name where the CMS has none for it: amounts, fields, headings. Left out are texts
 * that need not be there, and those for which their screen has words of its own.
 */
const builtInTexts: { [section: string]: Texts } = {
  general: {
    item: 'Item',
    zrmLabel: 'Send every month',
    orderTotalLabel: 'One-time order',
    subscriptionTotalLabel: 'Recurring order',
    subtotalItemCount: '({0})',
    psvDist: 'PV',
    psvPfc: 'Points',
    psvCust: 'Points',
    zrmExistingTxt: 'Add to my recurring order',
  },
  scanCard: {
    scanCardLabel: 'Scan cards',
    scanCardLimitTxt: 'Scan cards for this cart: {scanCardCnt} at most',
    addNewScanCardTxt: 'Add a scan card',
    cardNumberTxt: 'Card number',
    cardNameTxt: 'Name on the card',
    redeemedScanCardsTxt: 'Redeemed scan cards',
  },
  search: {
    searchFieldDefault: 'Add a product',
    searchAtpErrorTxt: '{productName} is sold out for now.',
    addItemAsZrmTxt: 'We have put it into your recurring order.',
    showMoreResults: 'Show more',
  },
  checkoutCommon: {
    orderCheckoutTitle: 'Checkout',
    outOfStockMessage:
      'There is not that much left of it. Please change the quantity in your cart.',
    expLabel: 'Expires',
    orderingClosesSoon: 'We will soon close our shop for a while. Please order before then.',
    orderingIsClosed: 'Our shop is closed for a while. Your cart stays as it is.',
  },
  orderConfirmation: {
    orderConfirmationTitle: 'Thank you',
    orderNumberLabel: 'Order number:',
    orderDateLabel: 'Ordered on',
    shippingToLabel: 'Shipping to',
    paymentMethodLabel: 'Payment',
    accountInformationTitle: 'Your new account',
    distributorIdLabel: 'Account number',
    usernameLabel: 'User name',
    addressLabel: 'Address',
  },
  review: {
    reviewOrder: 'Review your order',
    enterAPromotionalCodeLabel: 'Enter a promotional code',
    enterAShippingCodeLabel: 'Enter a shipping code',
    orderSubtotalLabel: 'Subtotal',
    shippingLabel: 'Shipping',
    handlingLabel: 'Handling',
    freeShipping: 'Free',
    orderTotalLabel: 'Total',
    taxLabel: 'Tax',
    suppTaxOneLabel: 'Further taxes',
  },
  shipMethod: {
    shippingMethodTitle: 'Shipping method',
    shipMethodLabel: 'Shipping method',
    pickupContactInfoText: 'Who picks it up',
    pickupFromLocationText: 'Pick it up at',
    listLabel: 'List',
    mapLabel: 'Map',
  },
  shippingComponent: {
    shippingInformation: 'Shipping address',
    error: 'Something went wrong',
  },
  subscription: recurring,
  zrm: recurring,
  paymentComponent: {
    paymentSectionTitle: 'Select payment',
    addNewPaymentSectionTitle: 'Add payment',
    editPaymentSectionTitle: 'Edit payment',
    billingSectionTitle: 'Payment',
    choosePaymentType: 'Choose how you would like to pay.',
    savedPaymentMethods: 'Saved payments',
    endingIn: 'ending in',
    expiring: 'Expires',
    creditOption: 'Credit or debit card',
    nameLabel: 'Name on the card',
    numbersNotAllowed: 'A name has no digits.',
    creditCard: { fieldLabel: 'Card number' },
    creditCardNotRecognized: 'We cannot take a card with this number.',
    creditCardDate: { label: 'Expiry date' },
    creditCardDateMonthPlaceholder: 'Month',
    creditCardDateYearPlaceholder: 'Year',
    creditCardDateInvalid: 'This card has expired.',
    cvvLabel: 'Security code',
    cvvInvalid: 'The code has at least 3 digits.',
    fieldRequired: 'This is needed.',
    accountHolderLabel: 'Account holder',
    ibanLabel: 'IBAN',
    invalidIban: 'Please check this IBAN.',
    invalidIbanCountry: 'The IBAN has to begin with {country}.',
    agreeToSavePaymentType: 'Save this payment for next time',
    setAsDefault: 'Use it unless I choose another',
    agreeToTermsOfUseMessage: 'By continuing, you agree to our',
    termsOfUse: 'terms of use',
    installmentLabel: 'Pay in instalments',
  },
  account: { nameLabel: 'Name' },
  waitingRoom: {
    wrTime: 'Many people are ordering right now. Minutes until it is your turn: {waitTime}',
  },
  subscriptionManage: {
    subscriptionLabel: 'Subscription number:',
    subscriptionNumber: 'Subscription number',
    noSubscriptions: 'You have no recurring order yet. You can begin one from your cart.',
    updateSubscription: 'Add this to your recurring order?',
    scanCardsLeftOut: 'The scan cards that you have redeemed are not added to it.',
    recurringItems: 'Every month',
    oneTimeItems: 'Only with the next order',
    lastOrderDate: 'Last order: {date}',
    nextOrderDate: 'Next order: {date}',
  },
}

/**
 * Builds a new record and changes neither argument, which matters because the built-in table is
 * shared by all calls. For the section `review`, an entry of { taxLabel: 'VAT', shippingLabel: ''
 * } keeps 'VAT', gets 'Shipping' for the blank one, and gains the other labels of that section.
 */
function fill(entry: Record<string, unknown>, texts: Texts): Record<string, unknown> {
  // Each key gives a list of no pair or one pair, and flatMap removes that outer list, so what is
  // already written simply drops out.
  const missing = Object.entries(texts).flatMap(([key, text]) => {
    const written = entry[key]
    // A group is always merged, even if the editors wrote part of it: { creditCard: { hint: 'x' }
    // } keeps its hint and gains `fieldLabel`. Anything written there that is not a record counts
    // as an empty group, so the built-in group takes its place.
    if (typeof text !== 'string') return [[key, fill(isRecord(written) ? written : {}, text)]]
    // Blank counts as missing here: an empty string, null or undefined gives way to the built-in
    // text, and any other value stays as the editors wrote it.
    return written ? [] : [[key, text]]
  })
  // The pairs have to come last. A merged group would otherwise be overwritten by the editors'
  // partial one, and a blank text would win over its built-in one.
  return { ...entry, ...Object.fromEntries(missing) }
}

/** The editors' texts of a section, with the built-in ones where they have written none */
export const withBuiltIn = (section: string, entry: Record<string, unknown>) =>
  fill(entry, builtInTexts[section] ?? {})
