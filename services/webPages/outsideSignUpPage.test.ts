/*
 * Walks through the outside sign-up page with the market, link and flag that lead to it, first
 * without a sponsor and then with one.
 */
import { setConfigurations } from '../configuration/configurationStore'
import { useMarketFlagsStore } from '../configuration/marketFlags'
import { setSponsorId } from '../globalVariables/globalStore'
import { setLocalization } from '../localization/localization'
import { outsideSignUpPage } from './outsideSignUpPage'

const query = 'channel=BRIVO&maintainChannel=true&sponsor='

// The query starts with "?", or with "&" after an earlier query. In the third row the "?" after
// "#" does not count, and the fragment stays last.
test.each([
  ['https://join.example/au', `https://join.example/au?${query}A%261%20%23`],
  ['https://join.example/au?step=1', `https://join.example/au?step=1&${query}A%261%20%23`],
  ['https://join.example/#1.html?a=b', `https://join.example/?${query}A%261%20%23#1.html?a=b`],
])('the sign-up page %s knows who has invited somebody', async (page, sponsored) => {
  await setLocalization('AU', 'en')
  setConfigurations({ AU_SIGN_UP_EXTERNAL_LINK: page })
  useMarketFlagsStore.setState({ flags: { forceExternalLinkSignUpByMarket: true } })
  expect(outsideSignUpPage()).toBe(page)
  setSponsorId('A&1 #')
  expect(outsideSignUpPage()).toBe(sponsored)
  // The sponsor outlives a row, and the next one expects the bare page first.
  setSponsorId(undefined)
})
