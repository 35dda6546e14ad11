import { describeError } from '@qv/services/logging/describeError'
import { lastWrite } from '@qv/services/storedState'
import { createStoredStore, readBack } from '@qv/services/storedStore'

/** The key of what is kept for each country apart, since its services know of no other. */
export const placeOf = (accountNumber: string, { country }: { country: string }) =>
  `${accountNumber} ${country}`

/**
 * Keeps one record for each account on the phone, also over restarts and while others are signed in.
 */
export function keptByAccount<Kept>(key: string) {
  type Records = { records: Record<string, Kept | undefined> }
  const useRecords = createStoredStore<Records>(key, ['records'], () => ({ records: {} }))
  return {
    store: useRecords,
    async get(accountNumber: string): Promise<Kept | undefined> {
      await readBack(useRecords)
      return useRecords.getState().records[accountNumber]
    },
    /** Resolves once it is stored. Without `record`, the former one is deleted. */
    async set(accountNumber: string, record?: Kept): Promise<void> {
      await readBack(useRecords)
      useRecords.setState(({ records }) => ({ records: { ...records, [accountNumber]: record } }))
      await lastWrite(key).catch((error: unknown) =>
        console.error(`"${key}" was not stored`, describeError(error)),
      )
    },
  }
}
