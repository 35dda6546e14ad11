import { playServer } from '@qv/testing/playServer'
import { useLocalizationStore } from '../localization/localizationStore'
import { getConfigState, setConfigurations } from './configurationStore'
import { formatConfiguration, getApiConfig } from './getApiConfig'
import { loadMarketFlag, useMarketFlagsStore } from './marketFlags'

test('flattens the maps in their order and makes the record the one of the app', async () => {
  playServer(() => ({
    data: {
      Pelto: { limit: 1, PELTO_OIDC_CLIENT_ID: 'oidc-1' },
      Cart: { limit: 2 },
      Unasked: { other: 3 },
    },
  }))
  const request = {
    configMapNames: ['Pelto', 'Cart'],
    country: 'US',
    environment: 'prod',
    clientId: 'client-1',
  }
  const record = await getApiConfig(request, true)
  expect(record).toMatchObject({ limit: 2, OIDC_CLIENT_ID: 'oidc-1', CI_ENVIRONMENT_NAME: 'prod' })
  expect(record).not.toHaveProperty('other')
  await expect(getConfigState()).resolves.toEqual({})
  await getApiConfig(request)
  await expect(getConfigState()).resolves.toEqual(record)
})

test.each([
  [
    'all of them',
    {
      API_Base_URLs: 'https://api',
      kong_subdomains: '/us',
      Webview_Base_URL: 'https://shop',
      cart_url_params: '/$country$/cart',
      store_id: '7',
      active: true,
    },
    {
      MARALT_API_BASE_URL: 'https://api/us',
      MARALT_WEBVIEW_BASE_URL: 'https://shop',
      MARALT_CART_URL: 'https://shop/$country$/cart',
      MARALT_STORE_ID: '7',
      MARALT_ACTIVE: true,
    },
  ],
  ['no subdomains', { API_Base_URLs: 'https://api' }, { MARALT_API_BASE_URL: 'https://api' }],
  ['none', {}, { MARALT_API_BASE_URL: '', MARALT_CART_URL: '', MARALT_STORE_ID: undefined }],
])('derives the addresses of the shop from %s', (_name, map, derived) => {
  expect(formatConfiguration(['Maralt_Markets'], { ...map })).toMatchObject(derived)
})

test.each([
  ['US', ['US', 'CA'], true],
  ['us', ['US', 'CA'], true],
  ['MX', ['US', 'CA'], false],
  ['US', ['us'], false],
  ['US', 'CA,US', true],
  ['US', undefined, false],
])('in %s, the list %j gives the flag %s', async (country, enabledDevicesMarkets, flag) => {
  useLocalizationStore.setState({ locale: { country, language: 'en' } })
  // The editors write a list as a text, too.
  setConfigurations({ enabledDevicesMarkets: enabledDevicesMarkets as string[] })
  await loadMarketFlag('enabledDevicesMarkets')
  expect(useMarketFlagsStore.getState().flags.enabledDevicesMarkets).toBe(flag)
})
