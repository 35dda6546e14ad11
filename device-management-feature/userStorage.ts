import { readJsonItem, writeJsonItem } from '@qv/services/jsonItem'
import { getAccountNumber } from '@qv/services/signIn/accountNumber'

/** What each person keeps for themselves on this phone. */
export const StorageKeys = {
  KEXI_SCORE_ONBOARDING_SHOWN: 'KEXI_SCORE_ONBOARDING_SHOWN',
  DEVICES_SAVED_TO_CLOUD: 'DEVICES_SAVED_TO_CLOUD',
  DEVICE_TREATMENT_SLOTS_SAVED_TO_CLOUD: 'DEVICE_TREATMENT_SLOTS_SAVED_TO_CLOUD',
  /** False once the person wants no question before a step is skipped */
  CORVESSA_SHOW_SKIP_STEP_CONFIRMATION: 'CORVESSA_SHOW_SKIP_STEP_CONFIRMATION',
} as const
export type StorageKeys = (typeof StorageKeys)[keyof typeof StorageKeys]

const keyOf = async (key: StorageKeys) => `${await getAccountNumber()}_${key}`

/** Both reject when the storage fails: their callers log it and go on without. */
export const getUserSpecificStorageItem = async <T>(key: StorageKeys, fallback: T): Promise<T> =>
  readJsonItem(await keyOf(key), fallback)

export const setUserSpecificStorageItem = async (key: StorageKeys, value: unknown): Promise<void> =>
  writeJsonItem(await keyOf(key), value)
