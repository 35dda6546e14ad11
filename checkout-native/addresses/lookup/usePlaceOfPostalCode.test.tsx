/*
 * Tries the hook on a bare form without drawn fields, above all where typing and answers cross.
 * `openForm` draws form and hook together, and `answers` keeps a resolver for each code looked up,
 * so a test can change fields before it lets an answer in.
 */
import { useAuthStore } from '@qv/services/signIn/authStore'
import { buyAs } from '@qv/testing/buyAs'
import { act, renderHook } from '@testing-library/react'
import { useForm } from 'react-hook-form'
import {
  type PostalRecord,
  ShippingProfileClient,
} from '../../services/profiles/ShippingProfileClient'
import type { AddressValues } from '../AddressForm'
import { type FillRule, usePlaceOfPostalCode } from './usePlaceOfPostalCode'

let answers: Record<string, (places: PostalRecord[]) => Promise<void>>

/** A form that looks its codes up, and what types into it */
async function openForm(market: string, rule: FillRule, defaultValues: AddressValues = {}) {
  await buyAs('7', market, 'en')
  const { result } = renderHook(() => {
    const form = useForm<AddressValues>({ defaultValues })
    return { form, ...usePlaceOfPostalCode(form, market, rule) }
  })
  // Lets promises that are already under way settle before the test goes on.
  await act(async () => {})
  return {
    // Read at each call, since every draw replaces `result.current`.
    districts: () => result.current.districts,
    values: () => result.current.form.getValues(),
    type: (name: keyof AddressValues, text: string) =>
      act(async () => result.current.form.setValue(name, text)),
    // Sets all fields within one `act`, so the hook meets them as one change, unlike a row of
    // `type` calls.
    set: (values: AddressValues) =>
      act(async () => {
        for (const [name, text] of Object.entries(values))
          result.current.form.setValue(name as keyof AddressValues, text)
      }),
  }
}

beforeEach(() => {
  answers = {}
  jest
    .spyOn(ShippingProfileClient.prototype, 'getCitiesByPostalCode')
    .mockImplementation(
      (_, code) =>
        new Promise(resolve => (answers[code] = places => act(async () => resolve(places)))),
    )
})
afterEach(() => act(() => useAuthStore.setState(useAuthStore.getInitialState(), true)))

// The last column is typed while the look-up is still open.
test.each<[string, FillRule, PostalRecord, AddressValues]>([
  [
    'JP',
    { fields: ['city', 'region', 'district'] },
    { city: 'Shibuya', region: '13', district: 'Jingumae' },
    { district: 'Jingumae 1-2-3' },
  ],
  [
    'MX',
    { fields: ['city', 'region'], listsDistricts: true },
    { city: 'Cuauhtémoc', region: 'CMX', district: 'Condesa' },
    { city: 'México', district: 'Roma' },
  ],
  ['MY', { fields: ['city', 'region'] }, { city: 'Ampang', region: '14' }, { city: 'KL' }],
])('in %s, a late answer leaves what was typed meanwhile', async (market, rule, place, typed) => {
  // 'Old' and '1' belong to no looked-up code, so the answer for the new code may replace them.
  const { type, values } = await openForm(market, rule, { city: 'Old', region: '1' })
  await type('postalCode', '1')
  for (const [name, text] of Object.entries(typed)) await type(name as keyof AddressValues, text)
  await answers['1']?.([place])
  const found = Object.fromEntries(rule.fields.map(field => [field, place[field]]))
  // What was typed wins over what was found: in MX the region becomes 'CMX', while the city stays
  // 'México' and the district 'Roma'.
  expect(values()).toMatchObject({ ...found, ...typed })

  // It was typed for another code.
  await type('postalCode', '2')
  await answers['2']?.([{ city: 'Other', region: '2', district: 'Block' }])
  expect(values()).toMatchObject({ city: 'Other', region: '2' })
})

test('an address that is set whole keeps its place, also where its code has others', async () => {
  const saved = { postalCode: '1', city: 'Shibuya', region: '13', district: 'Jingumae' }
  const rule: FillRule = { fields: ['city', 'region', 'district'] }
  const { set, values } = await openForm('JP', rule, saved)
  await answers['1']?.([{ city: 'Shibuya', region: '13', district: 'Jingumae' }])
  // The region is '13' in both addresses. Though it does not change, it belongs to the new code
  // and must not be emptied.
  const moved = { postalCode: '2', city: 'Nakano', region: '13', district: 'Arai' }
  await set(moved)
  expect(values()).toEqual(moved)
  // The answer has another district, 'Ekoda', but 'Arai' came with the code and stays.
  await answers['2']?.([{ city: 'Nakano', region: '13', district: 'Ekoda' }])
  expect(values()).toEqual(moved)

  // Only the code and the street differ now, and the unchanged city, region and district must
  // still not be taken for leftovers of the old code.
  const further = { ...moved, postalCode: '3', address1: '4-5-6' }
  await set(further)
  await answers['3']?.([{ city: 'Nakano', region: '13', district: 'Egota' }])
  expect(values()).toEqual(further)
})

test('who has emptied a field of a saved address finds it empty after the answer', async () => {
  const saved = { postalCode: '1', city: 'Shibuya', region: '' }
  const { type, values } = await openForm('JP', { fields: ['city', 'region'] }, saved)
  // Emptying a field counts as typing, so the city is not filled again, while the region, empty
  // from the start, is.
  await type('city', '')
  await answers['1']?.([{ city: 'Shibuya', region: '13' }])
  expect(values()).toMatchObject({ city: '', region: '13' })
})

test('a list of districts comes for who has chosen none, and not under the fingers of who types', async () => {
  const rule: FillRule = { fields: ['city', 'region'], listsDistricts: true }
  const { type, districts } = await openForm('MX', rule)
  await type('postalCode', '1')
  // A list that came now would take the text box away in the middle of a word, so `districts`
  // stays empty for this code.
  await type('district', 'Con')
  await answers['1']?.([{ city: 'Cuauhtémoc', region: 'CMX', district: 'Condesa' }])
  expect(districts()).toEqual([])
  await type('postalCode', '2')
  await answers['2']?.([{ city: 'Cuauhtémoc', region: 'CMX', district: 'Roma' }])
  // 'Con' was typed for the code before, so it no longer keeps the list back.
  expect(districts()).toEqual(['Roma'])
})
