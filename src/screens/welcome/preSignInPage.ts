/*
 * Describes which fields the welcome page asks of the content service, and which texts stand in
 * for missing ones.
 */
import type { CommonStrings } from '@qv/services/cms/commonStrings'
import { contentQuery } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'

export const FETCH_ALL_PRE_SIGN_IN = contentQuery(
  'fetchAllPreSignIn',
  {
    result: from('all_pre_sign_in_page', {
      title: text,
      greeting: text,
      hero_imageConnection: picture,
      statement: text,
      sign_up: text,
      sign_in: text,
      skip_sign_in: text,
    }),
  },
  { missing: 'is empty' },
)

/**
 * Shared strings win over the English words, which serve when a string is empty or absent.
 */
export const defaultTexts = ({ signUp, signIn }: Readonly<CommonStrings>) => ({
  greeting: 'Welcome to Pelto',
  sign_up: signUp || 'Create an account',
  sign_in: signIn || 'Sign in',
  skip_sign_in: 'Look around first',
})
