/*
 * Runs the hook against a played server that repeats the question's variables, so the country in
 * an answer tells which market was asked about. One test leads it through a first answer, failures
 * and a change of market.
 */
import { setLocale } from '@qv/services/localization/localizationStore'
import { buyAs } from '@qv/testing/buyAs'
import { playServer } from '@qv/testing/playServer'
import { act, renderHook, waitFor } from '@testing-library/react'
import { useContentstackConfig } from './useContentstackConfig'

type Question = { variables: { country: string } }

const wanted = { Checkout: ['useNewBillingAddress'] }

test('keeps the settings of a market until there are newer ones, and none of another market', async () => {
  jest.spyOn(console, 'error').mockImplementation()
  await buyAs('1001')
  // Read anew for each request, so setting it changes the answers from then on.
  let status = 200
  const sent = playServer(({ body }) => ({
    status,
    data: { data: { configMaps: { Checkout: (body as Question).variables } } },
  }))
  const { result } = renderHook(() => useContentstackConfig(wanted, { refreshIntervalMs: 20 }))
  expect(result.current).toEqual({ Checkout: null })
  await waitFor(() => expect(result.current.Checkout).toMatchObject({ country: 'US' }))

  status = 503
  const asked = sent.length
  // At least three more requests, so that failed ones have surely been answered by then.
  await waitFor(() => expect(sent.length).toBeGreaterThan(asked + 2))
  expect(result.current.Checkout).toMatchObject({ country: 'US' })

  await act(() => setLocale({ country: 'DE', language: 'de' }))
  expect(result.current).toEqual({ Checkout: null })
  status = 200
  await waitFor(() => expect(result.current.Checkout).toMatchObject({ country: 'DE' }))
})
