/*
 * Builds the cart glyphs, a trolley and a bag, as components that take their size and colour when
 * drawn.
 */
import { vectorIcon } from './vectorIcon'

export const CartIcon = vectorIcon({
  line: 'M2.5 3.75H4.1a1.25 1.25 0 0 1 1.22.98L7.5 14.5a1.75 1.75 0 0 0 1.7 1.37h8.1A1.75 1.75 0 0 0 19 14.55l1.6-6.3A1 1 0 0 0 19.63 7H5.85M8.5 19.5a1 1 0 1 1 2 0 1 1 0 1 1-2 0Zm7.5 0a1 1 0 1 1 2 0 1 1 0 1 1-2 0Z',
})
export const NewCartIcon = vectorIcon({
  line: 'M4.84 5.33A2.5 2.5 0 0 1 7.33 3h9.34a2.5 2.5 0 0 1 2.49 2.33l.9 13A2.5 2.5 0 0 1 17.57 21H6.43a2.5 2.5 0 0 1-2.49-2.67ZM8.25 7.25a3.75 3.75 0 0 0 7.5 0',
})
/**
 * The same component under a second name, so a change to the bag changes both.
 */
export const CartClosedIcon = NewCartIcon
/**
 * The handle and the plus lie within the bag's outline, so the even-odd rule leaves them as holes
 * that show the background.
 */
export const CartAddSolidIcon = vectorIcon({
  solid:
    'M4.09 5.23a3.2 3.2 0 0 1 3.2-2.98h9.42a3.2 3.2 0 0 1 3.2 2.98l.9 13.1a3.2 3.2 0 0 1-3.19 3.42H6.38a3.2 3.2 0 0 1-3.19-3.42ZM15.75 6.25a3.75 3.75 0 0 1-7.5 0 .75.75 0 0 1 1.5 0 2.25 2.25 0 0 0 4.5 0 .75.75 0 0 1 1.5 0Zm-4.5 8.5v-2.1a.75.75 0 0 1 1.5 0v2.1h2.1a.75.75 0 0 1 0 1.5h-2.1v2.1a.75.75 0 0 1-1.5 0v-2.1H9.15a.75.75 0 0 1 0-1.5Z',
})
