import { storage } from '@qv/platform/storage'

export const StorageKey = {
  /** The link of an opened in-app message, until the home page follows it. */
  RNINSIDER_DEEPLINK_URL: 'rninsiderDeepLinkUrl',
} as const
export type StorageKey = (typeof StorageKey)[keyof typeof StorageKey]

export async function getStorageItem<T>(key: StorageKey, fallback: T): Promise<T> {
  const text = await storage.getItem(key)
  return text ? (JSON.parse(text) as T) : fallback
}

export const setStorageItem = (key: StorageKey, value: unknown): Promise<void> =>
  storage.setItem(key, JSON.stringify(value))
