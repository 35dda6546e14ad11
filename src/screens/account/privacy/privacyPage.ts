import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { flag, from, text } from '@qv/services/content/fields'

export type PrivacyOption = Entry<
  CollectionsOf<typeof FETCH_ALL_PRIVACY_SETTINGS>['result']['options_list'][number]
>

export const FETCH_ALL_PRIVACY_SETTINGS = contentQuery('fetchAllPrivacySettings', {
  result: from('all_privacy_settings', {
    title: text,
    sub_title: text,
    options_list: [
      {
        label: text,
        description: text,
        accessibility_label: text,
        /** A web page */
        reference: text,
        /** A route of the account or of the app, which is opened in place of the web page */
        in_app_reference: text,
        required: flag,
        enabled: flag,
      },
    ],
    button_label: text,
  }),
})
