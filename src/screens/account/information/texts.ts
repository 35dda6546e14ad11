/*
 * Holds the wordings of the account information screen, keyed by name, and the list of sections
 * people can edit there. `sharedTexts` gives back an object with the same keys, and `titles` is
 * checked against those keys, so renaming a wording that a title points to fails to compile.
 */
import { sharedTexts } from '@qv/services/cms/sharedTexts'

/** By the names of the shared texts; the CMS has no entry for this screen. */
export const texts = sharedTexts({
  accountSettings: 'Account Settings',
  password: 'Password',
  currentPassword: 'Current Password',
  newPassword: 'New Password',
  show: 'Show',
  hide: 'Hide',
  name: 'Name',
  preferredName: 'Preferred Name',
  accountAddress: 'Account Address',
  addressLine1: 'Address Line 1',
  addressLine2: 'Address Line 2',
  city: 'City',
  region: 'Region',
  postalCode: 'Postal Code',
  gender: 'Gender',
  privacy: 'Privacy',
  dateOfBirth: 'Date of Birth',
  accountType: 'Account Type',
  edit: 'Edit',
  save: 'Save',
  close: 'Close',
  accountNotSaved: 'An error occured',
  accountChangeNotSaved: 'Your change was not saved.',
  accountChangeNotKnown:
    'We could not find out whether your change was saved. Please check your connection and try again.',
  passwordNotSaved: 'Your new password was not saved. The one you had is still valid.',
  passwordNotKnown:
    'We could not find out whether your new password was saved. If it does not work, please use the one you had.',
  preferredNameEmpty: 'Preferred name cannot be empty',
  accountNotRead: 'We couldn’t load all of your account.',
})

/**
 * `password` is treated apart: `keepTyped` never stores its text, and `useSaving` gives it its own
 * messages and no retry. A new member needs an entry in `titles` before this compiles.
 */
export type SectionName = 'password' | 'name' | 'address' | 'gender' | 'privacy'

/** What people can change, by the names of its texts */
export const titles = {
  password: 'password',
  name: 'preferredName',
  address: 'accountAddress',
  gender: 'gender',
  privacy: 'privacy',
} as const satisfies Record<SectionName, keyof typeof texts>

/**
 * The same nine characters whatever the password, so its length is not shown.
 */
export const hiddenPassword = '*********'
