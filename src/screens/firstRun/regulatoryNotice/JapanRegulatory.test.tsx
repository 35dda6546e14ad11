/*
 * Opens the notice in a small navigator and checks the flag it sets, what it shows without
 * content, and where its two buttons lead.
 */
import { cmsClient } from '@qv/services/cms/cmsClient'
import {
  getJapanRegulatoryScreen,
  setJapanRegulatoryScreen,
} from '@qv/services/globalVariables/globalStore'
import { setLocalization } from '@qv/services/localization/localization'
import { renderScreens } from '@qv/testing/renderScreens'
import { fireEvent, screen } from '@testing-library/react'
import { FETCH_ALL_JAPAN_REGULATORY, JapanRegulatory } from './JapanRegulatory'

const openNotice = () =>
  renderScreens({ JapanRegulatory, SignUp: null, TabNavEntry: null }).container

// The flag lives in a global store and outlasts a test, so it is set back before the next one.
beforeEach(async () => {
  for (const level of ['log', 'info', 'error'] as const)
    jest.spyOn(console, level).mockImplementation(() => {})
  await setLocalization('JP', 'ja')
  setJapanRegulatoryScreen(false)
})

// Nothing is written to the cache here, and the flag is set all the same, because it depends on
// mounting and not on the content.
test('counts as shown, and offers to try again, when its text does not load', async () => {
  openNotice()
  expect(await screen.findByTestId('error-container')).toBeTruthy()
  expect(getJapanRegulatoryScreen()).toBe(true)
})

test.each([
  ['agree', { name: 'SignUp', params: { afterSignUpNav: 'Home' } }],
  ['skip', { name: 'TabNavEntry' }],
])('its button "%s" opens the next page above it', (button, route) => {
  const texts = { welcome_header: 'こんにちは', multi_line: '', agree_label: '', skip_label: '' }
  // The locale has to match the JP and ja set in beforeEach. The entry is written before
  // openNotice because the click follows at once, without waiting for a load.
  cmsClient.writeQuery({
    query: FETCH_ALL_JAPAN_REGULATORY.document,
    variables: { locale: 'JP-ja' },
    data: { result: { items: [{ title: '', url: '', ...texts }] } },
  })
  const container = openNotice()
  fireEvent.click(screen.getByTestId(`my-japanregulatory-${button}-button`))
  expect(container.getRootState()?.routes).toMatchObject([{ name: 'JapanRegulatory' }, route])
})
