import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { flag, from, text } from '@qv/services/content/fields'

export type DataOption = Entry<
  CollectionsOf<typeof FETCH_ALL_MANAGE_MY_DATA>['result']['options_list'][number]
>

export type ManageMyDataPage = Entry<CollectionsOf<typeof FETCH_ALL_MANAGE_MY_DATA>['result']>

/** Without these, nobody could save or learn what became of it. */
export const defaults = {
  button_label: 'Save',
  successful_message: 'Saved',
  error_message: 'Your choices could not be saved.',
  retry_label: 'Try again',
  cancel_button: 'Cancel',
}

export const FETCH_ALL_MANAGE_MY_DATA = contentQuery('fetchAllManageMyData', {
  result: from('all_manage_my_data', {
    title: text,
    options_list: [
      {
        label: text,
        description: text,
        accessibility_label: text,
        /** The condition of an agreement that the option stands for */
        key: text,
        /** It carries a choice: consent given or withdrawn */
        editable: flag,
        /** A web page */
        reference: text,
        /** The first gives the consent, the second withdraws it */
        radio_options: [
          {
            label: text,
          },
        ],
      },
    ],
    button_label: text,
    successful_message: text,
    error_message: text,
    error_extra_message: text,
    retry_label: text,
    cancel_button: text,
  }),
})
