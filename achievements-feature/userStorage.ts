import { readJsonItem, writeJsonItem } from '@qv/services/jsonItem'
import { getAccountNumber } from '@qv/services/signIn/accountNumber'

/** What each person keeps for themselves on this phone. The names are as in earlier versions. */
export const StorageKeys = {
  /** The challenges that everybody begins with have been chosen */
  ACTIVE_CHELLENGES_INITIALIZED: 'ACTIVE_CHELLENGES_INITIALIZED',
} as const
export type StorageKeys = (typeof StorageKeys)[keyof typeof StorageKeys]

/** Nothing while it is not known who is signed in. */
const findKey = (key: StorageKeys) =>
  getAccountNumber().then(
    accountNumber => `${accountNumber}_${key}`,
    () => undefined,
  )

export async function getUserSpecificStorageItem<T>(
  key: StorageKeys,
  fallback: T,
): Promise<T | undefined> {
  const ownKey = await findKey(key)
  return ownKey === undefined ? undefined : readJsonItem(ownKey, fallback)
}

export async function setUserSpecificStorageItem(key: StorageKeys, value: unknown): Promise<void> {
  const ownKey = await findKey(key)
  if (ownKey !== undefined) await writeJsonItem(ownKey, value)
}
