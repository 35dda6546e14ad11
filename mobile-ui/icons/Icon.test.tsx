/*
 * Renders one icon by name and reads the resulting SVG, to show that the default size applies and
 * that colour and line width reach the path.
 */
import { render, screen } from '@testing-library/react'
import { Icon } from './Icon'
import { IconName } from './iconMap'

test('draws the glyph of a name in the given colour, 18 points wide unless told otherwise', () => {
  render(<Icon iconName={IconName.ADD_OUTLINE_SQUARE} color="red" strokeWidth={2} testID="add" />)
  const picture = screen.getByTestId('add')
  expect(picture.getAttribute('width')).toBe('18')
  const line = picture.querySelector('path')
  expect([line?.getAttribute('stroke'), line?.getAttribute('stroke-width')]).toEqual(['red', '2'])
})
