/** Configuration lists of countries, each of which is true or false for the current one. */
export const marketFlagNames = [
  'hidePeltoFeaturesByMarket',
  'hideSignUpFeatureByMarket',
  'selfieShareRestrictedMarkets',
  'enabledDevicesMarkets',
  'hideRetailPriceMarkets',
  'disableSortByMarket',
  'enableProductUpsellWidgetMarkets',
  'forceExternalLinkSignUpByMarket',
  'enableDeviceManagementBodyKexiMarkets',
  'enableSearchComponentProducts',
  'forceHeadersAuthentication',
  'enableSkinVersion2Markets',
] as const
export type MarketFlag = (typeof marketFlagNames)[number]
