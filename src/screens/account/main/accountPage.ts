import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { flag, from, picture, text } from '@qv/services/content/fields'

export type AccountPageOption = Entry<
  CollectionsOf<typeof FETCH_ALL_ACCOUNT_PAGE>['result']['option_list'][number]
>

export type AccountPage = Entry<CollectionsOf<typeof FETCH_ALL_ACCOUNT_PAGE>['result']>

export const FETCH_ALL_ACCOUNT_PAGE = contentQuery(
  'fetchAllAccountPage',
  {
    result: from('all_account_page', {
      title: text,
      sign_in_message: text,
      sign_up_label: text,
      sign_in_label: text,
      account_default_imageConnection: picture,
      account_id_label: text,
      option_list: [
        {
          option_label: text,
          /** A route; for a web page its address, or its path on the maker's site */
          navigation_reference: text,
          accessibility_label: text,
          login_required: flag,
          enabled: flag,
          is_external_link: flag,
        },
      ],
      sign_out_label: text,
      /** The route that is open after a sign-out */
      sign_out_reference: text,
      app_label: text,
      app_version: text,
      /** "{version}" stands for the device engine's version */
      app_powered_by: text,
    }),
  },
  { missing: 'is empty' },
)
