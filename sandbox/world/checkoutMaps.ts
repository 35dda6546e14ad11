/*
 * Makes the configuration maps that cart, checkout and waiting room read. Each entry is a function
 * that builds its map anew from the country or the origin; configuration.ts spreads these
 * functions among its own and calls them by name.
 */
import type { ConfigurationMap } from './configuration.ts'

/**
 * Compares whole codes, so the list needs exactly one space between them.
 */
const isOneOf = (countries: string, country: string) => countries.split(' ').includes(country)

/**
 * Gives JSON text rather than an object, such as {"length":3,"contractType":"TRIAL"}.
 */
const months = (length: number, contractType: string) => JSON.stringify({ length, contractType })

/** The configuration maps of cart and checkout */
export const checkoutMaps = {
  // Countries without a value of their own in scanCardMkt get "no".
  Cart: (country: string): ConfigurationMap => ({
    disableSalesEventSignupCheck: false,
    showWholeSalePricing: false,
    showPsvForPfc: country === 'CA',
    enablePayPalButton: isOneOf('US CA MX GB AU DE', country),
    showCartZrmCheckBox: !isOneOf('MX ID KR', country),
    showEventZrmFlow: isOneOf('US CA', country),
    scanCardMkt: ({ US: 'yes', CA: 'yes', JP: 'yesWithName' } as ConfigurationMap)[country] ?? 'no',
  }),

  // Most switches compare the country directly, so a new market gets their false side until it is
  // named. MX has installments with simulation, JP has them without. JP alone gets contract
  // lengths, and the list is empty wherever showContractLengths is false.
  Checkout: (country: string): ConfigurationMap => ({
    enableInstallments: isOneOf('MX JP', country),
    simulateWithInstallments: country === 'MX',
    hideTaxes: !isOneOf('US CA', country),
    showProductPromoCode: true,
    showShippingPromoCode: country === 'US',
    showPickupHandling: country === 'MX',
    useNewBillingAddress: country === 'US',
    enableStoredCredentials: country === 'US',

    // When recurring orders are sent
    zrmMode:
      ({ US: 'immediateFuture', DE: 'defaultAlways', JP: 'immediateOnly' } as ConfigurationMap)[
        country
      ] ?? 'basicOptions',
    useDfltShipDayFirst: country === 'DE',
    useDfltShipDayRecur: country === 'DE',
    futureDatesStartNextMonth: country === 'JP',
    zrmDisabledDates: '29,30,31',
    zrmBlackoutPeriod: 3,
    defaultZRMShipDate: 15,
    allowSIRecurDateChange: country === 'US',
    defaultNextAvailableFuture: country === 'GB',
    showContractLengths: country === 'JP',
    contractLengths: country === 'JP' ? [months(3, 'TRIAL'), months(12, 'YEAR')] : [],
  }),

  // Only the origin is filled in here. The names in single braces, such as {sapId}, stay in the
  // text as they are for whoever reads the map.
  Url: (_: string, origin: string): ConfigurationMap => ({
    accountServiceUrl: `${origin}/cloud/account/v1`,
    signupRequirementServiceUrl: `${origin}/cloud/signup-requirements/v1/{sapId}?country={countryCd}&homeMarket={homeMarket}`,
  }),

  // The queue name is the same as that of the queue in waitingRoom.ts, so a change to one concerns
  // the other.
  Waiting_Room: (_: string, origin: string): ConfigurationMap => ({
    wrEnabled: false,
    queueName: 'checkout',
    waitingRoomUrl: `${origin}/cloud/waiting-room/v1`,
  }),
}
