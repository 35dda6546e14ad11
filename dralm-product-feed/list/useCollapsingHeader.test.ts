/*
 * Moves the offset and reads the opacity only at the end: from 1700 back to 1300 the hidden
 * distance falls from 250 to 0, which gives 1.
 */
import { renderHook } from '@testing-library/react'
import { useCollapsingHeader } from './useCollapsingHeader'

test.each([
  ['on', [1300], 0],
  ['on and at once back', [1700, 1300], 1],
])('scrolled %s, the header is as it has to be when a phone draws it again', (_, places, shown) => {
  const { offset, header } = renderHook(useCollapsingHeader).result.current
  for (const place of places) offset.setValue(place)
  expect(header.opacity.toJSON()).toBe(shown)
})
