/*
 * Asks the content service for the texts and header picture of the market selection page, and
 * keeps English defaults for its question and its button.
 */
import { contentQuery } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'

export const FETCH_ALL_MARKET_SELECTION = contentQuery(
  'fetchAllMarketSelection',
  {
    result: from('all_market_selection', {
      title: text,
      screen_title: text,
      screen_subtitle: text,
      submit_label: text,
      header_imageConnection: picture,
    }),
  },
  { missing: 'is empty' },
)

export const defaults = { screen_title: 'Where are you at home?', submit_label: 'Continue' }
