import { sharedTexts } from '../cms/sharedTexts'

/**
 * What people are told of what they add to a cart, by the CMS's names. Each is read where it is shown, in
 * the language of then.
 */
export const addingTexts = sharedTexts({
  errorAddingCart: 'Unable to add product to cart',
  /** There was no answer: it may have arrived all the same. */
  addingNotKnown:
    'We do not know yet whether this is in your cart. Please try again: we will look there first, so it is not added twice.',
  /** The next try has found what the one before has added. */
  addedAlready:
    'This had already come into your cart from your last try, so we added nothing more.',
  /** After a sign-in, until they have come */
  leftBehind: 'Some products that you chose before you signed in have not come into your cart yet.',
})
