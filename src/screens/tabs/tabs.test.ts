/*
 * Checks which tabs a market gets, and in which order, from its flags and toggles.
 */
import { tabsOf } from './tabs'

const shown = (...args: Parameters<typeof tabsOf>) => tabsOf(...args).map(({ name }) => name)

// Rows two and four differ only in `cx11_6834`, which adds Devices even where the shop is hidden;
// row three gets Devices from the market's flag alone.
test.each<[Parameters<typeof tabsOf>[0], string[], string]>([
  [{}, ['cx11_6802', 'cx11_6834'], 'Home Products Routine MyProfile Devices'],
  [{ withoutShop: true }, [], 'Home MyProfile'],
  [{ withDevices: true }, [], 'Home Products MyProfile Devices'],
  [{ withoutShop: true }, ['cx11_6834'], 'Home MyProfile Devices'],
])('a market with %j and the toggles %j has the tabs %s', (market, toggles, names) => {
  expect(shown(market, toggle => toggles.includes(toggle)).join(' ')).toBe(names)
})
