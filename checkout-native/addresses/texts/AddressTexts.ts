/**
 * Names the texts of the address forms and builds the full set for one market. A language may
 * leave texts out: textsIn lays its texts over blanks, and those of the market over both, so a
 * form can read each key without checking for it.
 */
const keys = [
  'add',
  'address1_label',
  'address2_label',
  'address_name',
  'address_select',
  'address_verification_context',
  'agree_to_save_address',
  'cancel_text',
  'choose_address_message',
  'city_label',
  'confirm_address',
  'continue_text',
  'default_address_text',
  'delete',
  'delete_address',
  'district_label',
  'edit_text',
  'email_label',
  'error',
  'error_looking_up_postal_code',
  'field_required',
  'illegal_characters',
  'instructions_label',
  'invalid_email',
  'invalid_phone',
  'invalid_postal_code',
  'market',
  'mobile_phone_label',
  'no_suggestions_found',
  'optional',
  'original',
  'phone',
  'post_code_description',
  'postal_code_label',
  'region_label',
  'save_address',
  'saved_addresses',
  'set_as_default',
  'ship_from_text',
  'suggested',
  'validate',
  'warning',
] as const

export type AddressTexts = Record<(typeof keys)[number], string>

export type LanguageTexts = {
  texts: Partial<AddressTexts>
  /** What is said otherwise in a market */
  markets?: Record<string, Partial<AddressTexts>>
}

/**
 * A blank for each key keeps the cast true: a text that nobody has given is "", not undefined.
 */
const noTexts = Object.fromEntries(keys.map(key => [key, ''])) as AddressTexts

/** All texts of a market. What it does not need is empty. */
export const textsIn = (country: string, { texts, markets }: LanguageTexts): AddressTexts => ({
  ...noTexts,
  ...texts,
  ...markets?.[country],
})
