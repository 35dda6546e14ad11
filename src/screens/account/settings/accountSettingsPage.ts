/*
 * Declares the CMS query for the texts of the account settings page and derives the type of the
 * page from it.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, text } from '@qv/services/content/fields'

/**
 * Taken from the query itself, so a field added or removed below changes this type, and code that
 * uses a removed label no longer compiles.
 */
export type AccountSettingsPage = Entry<CollectionsOf<typeof FETCH_ALL_ACCOUNT_SETTINGS>['result']>

export const FETCH_ALL_ACCOUNT_SETTINGS = contentQuery(
  'fetchAllAccountSettings',
  {
    result: from('all_account_settings', {
      title: text,
      your_account_title: text,
      username_label: text,
      password_label: text,
      edit_password_label: text,
      personal_information_title: text,
      name_label: text,
      preferred_name_label: text,
      edit_preferred_name_label: text,
      address_label: text,
      address_description: text,
      edit_address_label: text,
      gender_label: text,
      edit_gender_label: text,
      date_birth_label: text,
      add_date_birth_label: text,
      account_type_label: text,
      account_deletion_button: text,
    }),
  },
  { missing: 'is empty' },
)
