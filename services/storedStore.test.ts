/*
 * Checks that a stored record with gaps is still read back, field by field.
 */
import { storage } from '@qv/platform/storage'
import { createStoredStore, readBack } from './storedStore'

test('a spoilt record does not put those beside it out of reach', async () => {
  const record = { id: '1' }
  // `null` is taken out of `records`, but stays in `pictures`, where the text beside it marks a
  // list whose places count.
  const stored = { records: [null, record], pictures: ['1.jpg', null] }
  await storage.setItem('records', JSON.stringify(stored))
  const useRecords = createStoredStore('records', ['records', 'pictures'], () => ({
    records: [] as { id: string }[],
    pictures: [] as (string | null)[],
  }))
  await readBack(useRecords)
  expect(useRecords.getState()).toEqual({ records: [record], pictures: ['1.jpg', null] })
})
