/*
 * Checks `isModal` on stacks written bottom first, where an undefined presentation stands for an
 * ordinary page and only the last entry is judged.
 */
import { isModal } from './isModal'

const page = undefined

test.each<[string, Parameters<typeof isModal>[0], boolean]>([
  ['a modal', [page, 'modal'], true],
  ['a modal with nothing behind it', ['modal'], false],
  ['a modal over the whole phone', [page, 'transparentModal'], false],
  ['a page over a page', [page, page], false],
  ['a page over a modal', [page, 'transparentModal', page], true],
])('%s', (_, open, expected) => expect(isModal(open)).toBe(expected))
