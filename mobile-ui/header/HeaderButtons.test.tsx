/*
 * Checks the spoken name of the back arrow by platform and screen reader.
 */
import { setCommonStrings } from '@qv/services/cms/commonStrings'
import { render, screen } from '@testing-library/react'
import { BackArrow } from './HeaderButtons'

test.each([
  ['ios', false, 'Zurück'],
  ['android', true, 'Zurück'],
  // What the test driver looks for
  ['android', false, 'pelto-header-back-btn'],
] as const)('on %s, with a screen reader: %s, the arrow is named "%s"', (platform, on, name) => {
  // The phone and the texts are set before rendering, and the test identifier must lead to the
  // same element as the name.
  bench.phone({ platform, screenReader: on })
  setCommonStrings({ goBack: 'Zurück' })
  render(<BackArrow />)
  expect(screen.getByRole('button', { name })).toBe(screen.getByTestId('pelto-header-back-btn'))
})
