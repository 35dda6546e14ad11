/*
 * Checks against a played server how the configuration maps of a market become its commerce
 * settings, what happens when they cannot be had, and that the app's own configuration stays
 * untouched.
 */
import { getConfigurations, setConfigurations } from '@qv/services/configuration/configurationStore'
import { clearConfigCache } from '@qv/services/configuration/remoteConfiguration'
import { playServer } from '@qv/testing/playServer'
import { fetchMaraltConfigs } from './fetchMaraltConfigs'

const request = { market: 'CA', language: 'fr', environment: 'prod', qjServiceClientId: 'client-1' }

// Without this a test could be served the maps that the one before had fetched.
beforeEach(() => clearConfigCache())

test('reads how a market sells, and leaves the configuration of the app alone', async () => {
  setConfigurations({ MARALT_STORE_ID: 'own' })
  // Both maps carry a store_id. The 12 of ProductSearch has to win over the 7 of Maralt_Markets,
  // although it comes first in the answer.
  const sent = playServer(() => ({
    data: {
      ProductSearch: { useSuggestionsViewMore: false, store_id: '12' },
      Maralt_Markets: { active: true, API_Base_URLs: 'https://shop', store_id: '7' },
    },
  }))

  await expect(fetchMaraltConfigs(request)).resolves.toEqual({
    active: true,
    apiBaseUrl: 'https://shop',
    market: 'CA',
    language: 'fr',
    storeId: '12',
    useSuggestionsViewMore: false,
  })
  expect(sent[0]?.headers).toMatchObject({ client_id: 'client-1' })
  expect(getConfigurations()).toEqual({ MARALT_STORE_ID: 'own' })
})

test('fails where the configuration cannot be had, and knows of nothing that the maps lack', async () => {
  playServer(() => ({ status: 404 }))
  await expect(fetchMaraltConfigs(request)).rejects.toThrow()

  playServer(() => ({ data: { Maralt_Markets: {} } }))
  // The same request has just failed, so a failure must not be remembered. toEqual passes over
  // keys that are undefined.
  await expect(fetchMaraltConfigs(request)).resolves.toEqual({ market: 'CA', language: 'fr' })
})
