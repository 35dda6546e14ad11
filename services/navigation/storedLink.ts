import { readJsonItem, writeJsonItem } from '../jsonItem'

export const StorageKey = {
  /** The link of an opened in-app message, until the home page follows it. */
  RNINSIDER_DEEPLINK_URL: 'rninsiderDeepLinkUrl',
} as const
export type StorageKey = (typeof StorageKey)[keyof typeof StorageKey]

export const getStorageItem = <T>(key: StorageKey, fallback: T) => readJsonItem(key, fallback)

export const setStorageItem = (key: StorageKey, value: unknown) => writeJsonItem(key, value)
