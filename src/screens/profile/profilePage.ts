import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { flag, from, picture, text } from '@qv/services/content/fields'

export type ProfileCardEntry = Entry<
  CollectionsOf<typeof FETCH_ALL_MY_PROFILE>['result']['consultation_cards'][number]['data'][number]
>

export type ProfilePage = Entry<CollectionsOf<typeof FETCH_ALL_MY_PROFILE>['result']>

export const FETCH_ALL_MY_PROFILE = contentQuery(
  'fetchAllMyProfile',
  {
    result: from('all_new_profile_page', {
      title: text,
      sign_in_message: text,
      sign_up_label: text,
      sign_in_label: text,
      profile_percentage: text,
      profile_default_imageConnection: picture,
      consultation_cards: [
        {
          title: text,
          data: [
            {
              title: text,
              /** One with "consultation" in it makes a card with a progress ring */
              key: text,
              /** Whether the card's sign-in prompt leads to the sign-up as well */
              enable_signup: flag,
              enable_progress_bar: flag,
              /** The route that the card opens */
              navigation_reference: text,
              /** The consultation's key in the progress map */
              root_nav: text,
              /** "{completedSections}" stands for their number */
              complete_sections: text,
              complete_status: text,
              imageConnection: picture,
              arrow_iconConnection: picture,
            },
          ],
        },
      ],
    }),
  },
  { missing: 'is empty' },
)
