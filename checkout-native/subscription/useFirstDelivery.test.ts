/*
 * Checks that `useFirstDelivery` gives no date for an order whose next delivery lies far in the
 * past, with a second order as proof that answers arrive.
 */
import { buyAs } from '@qv/testing/buyAs'
import { playServer } from '@qv/testing/playServer'
import { renderHook, waitFor } from '@testing-library/react'
import { useFirstDelivery } from './useFirstDelivery'

test('a day long past, as of a service that does not know it yet, is no first delivery', async () => {
  await buyAs('1')
  playServer(({ url }) => {
    // Order 77 gets a day in the year 1, any other 15 February 2099.
    const NextDeliveryDate = url.endsWith('/77') ? '0001-01-01T00:00:00' : '2099-02-15'
    return { data: { ZRMResponse: { ZRMDetail: { NextDeliveryDate } } } }
  })
  const { result } = renderHook(() => [useFirstDelivery('77'), useFirstDelivery('78')])
  const known = expect.objectContaining({ month: 2, dayOfMonth: 15 })
  // The first one has been answered by then as well.
  await waitFor(() => expect(result.current[1]).toEqual(known))
  expect(result.current[0]).toBeUndefined()
})
