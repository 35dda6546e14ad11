/*
 * Checks how an address line writes its region: by name where there is one for the code, unchanged
 * otherwise, and not at all where a country has just one.
 */
import { render, screen } from '@testing-library/react'
import { ShippingAddressSummary } from './ShippingAddressSummary'

test.each([
  ['JP', '13', '東京都'],
  ['gb', 'SKYE', 'ISLE OF SKYE'],
  ['RU', 'TR', 'Татарстан'],
  ['AU', 'NSW', 'NSW'],
  ['CA', 'ON', 'ON'],
  ['MX', 'JAL', 'JAL'],
  ['AR', 'Santa Fe', 'Santa Fe'],
  // Their names are in lists that are only loaded now.
  ['CL', 'RM', 'Región Metropolitana de Santiago'],
  ['CO', 'ANT', 'Antioquia'],
  ['PE', 'APU', 'Apurímac'],
  ['VN', 'CBA', 'Cao Bằng'],
])('an address in %s with the region "%s" says "%s"', async (shippingCountry, code, name) => {
  const address = { shippingCity: 'Town', shippingCountry, shippingState: code }
  render(<ShippingAddressSummary address={address} />)
  // Right after the first render the bare code may be seen only if it is also the final text.
  // "Town, NSW" must be there at once, "Town, RM" must not flash up.
  expect(screen.queryByText(`Town, ${code}`) !== null).toBe(code === name)
  await screen.findByText(`Town, ${name}`)
})

test('the region that all addresses of a country have is not written', () => {
  const address = { shippingCity: 'Singapore', shippingCountry: 'SG', shippingState: 'SG' }
  render(<ShippingAddressSummary address={{ ...address, shippingPostalCode: '018956' }} />)
  screen.getByText('Singapore 018956')
})
