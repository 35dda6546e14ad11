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
  const write = (accountNumber: string, record: Kept | undefined) =>
    useRecords.setState(({ records }) => ({ records: { ...records, [accountNumber]: record } }))
  const find = (accountNumber: string) => useRecords.getState().records[accountNumber]
  return {
    store: useRecords,
    async get(accountNumber: string): Promise<Kept | undefined> {
      await readBack(useRecords)
      return find(accountNumber)
    },
    /** Resolves once it is stored. Without `record`, the former one is deleted. */
    async set(accountNumber: string, record?: Kept): Promise<void> {
      await readBack(useRecords)
      write(accountNumber, record)
      await lastWrite(key).catch((error: unknown) =>
        console.error(`"${key}" was not stored`, describeError(error)),
      )
    },
    /**
     * The same for what must not be lost: it rejects if the phone does not take the record, as when it
     * is full, and then the former one holds.
     */
    async setSafely(accountNumber: string, record: Kept): Promise<void> {
      await readBack(useRecords)
      // What lies there would be overwritten.
      if (!useRecords.persist.hasHydrated()) throw new Error(`"${key}" could not be read`)
      const former = find(accountNumber)
      write(accountNumber, record)
      try {
        await lastWrite(key)
      } catch (error) {
        if (find(accountNumber) === record) write(accountNumber, former)
        throw error
      }
    },
  }
}
