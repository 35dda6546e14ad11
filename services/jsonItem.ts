import { storage } from '@qv/platform/storage'

/** What lies on the phone under a key, as JSON. It rejects when that cannot be read. */
export async function readJsonItem<T>(key: string, fallback: T): Promise<T> {
  const text = await storage.getItem(key)
  return text ? (JSON.parse(text) as T) : fallback
}

export const writeJsonItem = (key: string, value: unknown): Promise<void> =>
  storage.setItem(key, JSON.stringify(value))
