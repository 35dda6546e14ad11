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
  dateOfBirth: 'Date of Birth',
  accountType: 'Account Type',
  edit: 'Edit',
  save: 'Save',
  close: 'Close',
  accountNotSaved: 'An error occured',
  preferredNameEmpty: 'Preferred name cannot be empty',
  accountNotRead: 'We couldn’t load all of your account.',
})

export const hiddenPassword = '*********'
