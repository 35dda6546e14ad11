import { pageOrigin } from '@qv/platform/pageOrigin'

/** Where the services are: the page's own server, unless the build names another. */
const services = process.env.EXPO_PUBLIC_SERVICES_URL || pageOrigin() || 'http://localhost:4100'

const cmsDeliveryToken = process.env.EXPO_PUBLIC_CMS_DELIVERY_TOKEN || 'dt5a0d0b0c5a0d0b0c5a0d0b0c'

/** What the build supplies. The defaults are those of the sandbox. */
export const settings = {
  /** The cloud gateway by environment; the remote configuration service lies under it. */
  gateways: {
    dev: process.env.EXPO_PUBLIC_GATEWAY_DEV || `${services}/cloud`,
    test: process.env.EXPO_PUBLIC_GATEWAY_TEST || `${services}/cloud`,
    stage: process.env.EXPO_PUBLIC_GATEWAY_STAGE || `${services}/cloud`,
    prod: process.env.EXPO_PUBLIC_GATEWAY || `${services}/cloud`,
  } as Record<string, string>,
  /** The gateway of the product service by environment, as the pricing asks it */
  productGateways: {
    dev: process.env.EXPO_PUBLIC_PRODUCT_GATEWAY_DEV || services,
    test: process.env.EXPO_PUBLIC_PRODUCT_GATEWAY_TEST || services,
    prod: process.env.EXPO_PUBLIC_PRODUCT_GATEWAY || services,
  },
  configurationClientId:
    process.env.EXPO_PUBLIC_CONFIGURATION_CLIENT_ID || '5a0d0b0c5a0d0b0c5a0d0b0c5a0d0b0c',
  cmsHost: process.env.EXPO_PUBLIC_CMS_HOST || `${services}/cms`,
  cmsStackKey: process.env.EXPO_PUBLIC_CMS_STACK_KEY || 'stk5a0d0b0c5a0d0b0c',
  cmsDeliveryToken,
  /** Where the CMS hands out whole entries */
  cmsDeliveryHost: process.env.EXPO_PUBLIC_CMS_DELIVERY_HOST || `${services}/cms/v3`,
  /** The same for each environment of the CMS */
  cmsDeliveryTokens: {
    dev: process.env.EXPO_PUBLIC_CMS_DELIVERY_TOKEN_DEV || cmsDeliveryToken,
    test: process.env.EXPO_PUBLIC_CMS_DELIVERY_TOKEN_TEST || cmsDeliveryToken,
    stage: process.env.EXPO_PUBLIC_CMS_DELIVERY_TOKEN_STAGE || cmsDeliveryToken,
    prod: cmsDeliveryToken,
  },
  rumAccessToken: process.env.EXPO_PUBLIC_RUM_ACCESS_TOKEN || 'sandbox-rum-token-0000',
  inAppMessagesAppGroup: process.env.EXPO_PUBLIC_APP_GROUP || 'group.com.orvanta.pelto2.messages',
  /** The maker's content network, with pictures that the app takes where the CMS has none */
  pictureHost: process.env.EXPO_PUBLIC_PICTURE_HOST || services,
  /** Folder with the logos of payment types, such as "CC-0.png" */
  paymentLogos: process.env.EXPO_PUBLIC_PAYMENT_LOGOS || `${services}/pictures/payment`,
  /** The service that knows Mexico's postal codes */
  mexicanPostalCodes:
    process.env.EXPO_PUBLIC_MEXICAN_POSTAL_CODES || `${services}/mexican-postal-codes`,
  /** Turns card numbers into tokens */
  cardVendor: process.env.EXPO_PUBLIC_CARD_VENDOR || `${services}/card-vendor`,
  /** Draws numbered pins for maps */
  mapPins: process.env.EXPO_PUBLIC_MAP_PINS || `${services}/map-pins`,
  webDomain: process.env.EXPO_PUBLIC_WEB_DOMAIN || services,
  deviceLogsUrl: process.env.EXPO_PUBLIC_DEVICE_LOGS_URL || `${services}/device-logs`,
  connectedDevicesUrl:
    process.env.EXPO_PUBLIC_CONNECTED_DEVICES_URL || `${services}/connected-devices/api`,
  eidClientId: process.env.EXPO_PUBLIC_EID_CLIENT_ID || '0e1d0e1d0e1d0e1d0e1d0e1d0e1d0e1d',
  eidClientSecret: process.env.EXPO_PUBLIC_EID_CLIENT_SECRET || 'sandbox-eid-secret',
  creatorProgramme: {
    site: process.env.EXPO_PUBLIC_CREATORS_URL || `${services}/creators`,
    helpEmail: process.env.EXPO_PUBLIC_CREATORS_EMAIL || 'creators@orvanta.example',
    supportUrl: process.env.EXPO_PUBLIC_CREATORS_SUPPORT_URL || `${services}/creators/support`,
  },
  /** Hosts of the maker's sites by their names in `dralm-api/pricing/siteAddresses.ts`, as JSON */
  siteHosts: process.env.EXPO_PUBLIC_SITE_HOSTS || '',
} as const
