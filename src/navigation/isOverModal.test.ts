/*
 * Checks `isOverModal` on stacks written bottom first: a modal anywhere below counts, even with
 * another ordinary page in between.
 */
import { isOverModal } from './isOverModal'

const page = undefined

test.each<[string, Parameters<typeof isOverModal>[0], boolean]>([
  ['a page over a page', [page, page], false],
  ['a page over a modal', [page, 'modal', page], true],
  ['a page over one that covers a modal', [page, 'transparentModal', page, page], true],
  ['a modal over a modal', [page, 'modal', 'transparentModal'], false],
])('%s', (_, open, expected) => expect(isOverModal(open)).toBe(expected))
