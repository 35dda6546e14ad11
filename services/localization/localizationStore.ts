import { storage } from '@qv/platform/storage'
import { create } from 'zustand'
import { describeError } from '../logging/describeError'
import type { MarketRegion } from './regionTable'

export type AppLocale = {
  /** The market's ISO code, in the case in which it was set. */
  country: string
  /** As the region table writes it: "en", "zh", "in" for Indonesian, "iw" for Hebrew. */
  language: string
}

/** Upper-case country code to the CMS languages enabled there, such as "en" and "zh-chs". */
export type EnabledLocales = Record<string, string[]>

type LocalizationStore = {
  regions: MarketRegion[]
  /** Empty until the start has found a locale. */
  locale: Partial<AppLocale>
  enabledLocales: EnabledLocales
  setRegions: (regions: MarketRegion[]) => void
  setLocale: (locale: AppLocale) => void
  setEnabledLocales: (enabledLocales: EnabledLocales) => void
}

export const useLocalizationStore = create<LocalizationStore>()(set => ({
  regions: [],
  locale: {},
  enabledLocales: {},
  setRegions: regions => set({ regions: [...regions] }),
  setLocale: locale => set({ locale: { ...locale } }),
  setEnabledLocales: enabledLocales => set({ enabledLocales: { ...enabledLocales } }),
}))

const localeKey = 'qv-app-locale'

export const getLocaleSnapshot = () => useLocalizationStore.getState().locale
export const getRegionsSnapshot = () => useLocalizationStore.getState().regions
export const getEnabledLocalesSnapshot = () => useLocalizationStore.getState().enabledLocales

export const setLocale = async (locale: AppLocale) =>
  useLocalizationStore.getState().setLocale(locale)
export const setRegions = (regions: MarketRegion[]) =>
  useLocalizationStore.getState().setRegions(regions)
export const setEnabledLocales = (enabledLocales: EnabledLocales) =>
  useLocalizationStore.getState().setEnabledLocales(enabledLocales)

export async function getLocaleFromStorage(): Promise<string | null> {
  try {
    return await storage.getItem(localeKey)
  } catch (error) {
    console.log('LocalizationStore::Error getting locale value from storage', describeError(error))
    throw error
  }
}

export async function saveLocaleOnStorage(locale: AppLocale) {
  try {
    await storage.setItem(localeKey, JSON.stringify(locale))
  } catch (error) {
    console.log('LocalizationStore::Error saving locale value on storage', describeError(error))
    throw error
  }
}
