import { getCommonStrings } from '../cms/commonStrings'

/** After an addition without an answer: it may have arrived all the same. */
export const addingNotKnown = () =>
  getCommonStrings().addingNotKnown ||
  'We do not know yet whether this is in your cart. Please try again: we will look there first, so it is not added twice.'

/** The next try has found what the one before has added. */
export const addedAlready = () =>
  getCommonStrings().addedAlready ||
  'This had already come into your cart from your last try, so we added nothing more.'

export const notAdded = () => getCommonStrings().errorAddingCart || 'Unable to add product to cart'

/** After a sign-in, until they have come */
export const leftBehind = () =>
  getCommonStrings().leftBehind ||
  'Some products that you chose before you signed in have not come into your cart yet.'
