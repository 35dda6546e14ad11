import { getConfig, useConfigurationStore } from '@qv/services/configuration/configurationStore'
import { useLocalizationStore } from '@qv/services/localization/localizationStore'
import { shallow } from 'zustand/shallow'
import { getMarket, type Market } from '../configuration/market'

let held: Market | undefined

/**
 * The market as the services for profiles and orders know it: they have a test and a production
 * environment, and no other. It stays the same object until something of it changes.
 */
export function getClientMarket(): Market | undefined {
  const market = getMarket()
  const isTest = getConfig('ORVANTA_URL')?.includes('test')
  const now = market && { ...market, environment: isTest ? 'test' : 'prod' }
  if (!shallow(held, now)) held = now
  return held
}

export function useClientMarket(): Market | undefined {
  useConfigurationStore(s => s.configurations)
  useLocalizationStore(s => s.locale)
  return getClientMarket()
}

/** Such as "en_US" */
export const localeOf = ({ language, country }: Market) => `${language.toLowerCase()}_${country}`
