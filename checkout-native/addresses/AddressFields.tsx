import type { Choice } from '@qv/mobile-ui/form/ChoiceList'
import { ControlledDropdownInput, ControlledMaskedTextInput, ControlledTextInput } from '../form'
import type { AddressField, AddressForm } from './AddressForm'
import type { FieldRule } from './marketFields'
import { plainPostalCode, postalCodeMaxLengths, postalCodePatterns } from './postalCodes'
import type { AddressTexts } from './texts/AddressTexts'
import { useShippingAddressTranslations } from './texts/useShippingAddressTranslations'

const labels: Record<AddressField, keyof AddressTexts> = {
  address1: 'address1_label',
  address2: 'address2_label',
  city: 'city_label',
  district: 'district_label',
  region: 'region_label',
  postalCode: 'postal_code_label',
}

/** How postal codes are written that the form holds without these signs */
const postalCodeMasks: Record<string, string> = { PT: '9999-999' }

/** Blanks alone are no city, and no address check finds them in most markets. */
export const notBlank = ({ field_required: message }: AddressTexts) => ({ value: /\S/, message })

type Props = {
  form: AddressForm
  fields: FieldRule[]
  /** The country whose postal codes are taken */
  postalMarket: string
  /** What fields are chosen from */
  lists?: { [Field in AddressField]?: Choice[] }
  /** Fields that cannot be changed */
  locked?: AddressField[]
}

export function AddressFields({ form, fields, postalMarket, lists = {}, locked = [] }: Props) {
  const texts = useShippingAddressTranslations()
  return fields.map(({ name, maxLength, isList, canBeEmpty, isTagged, isNumeric, pattern }) => {
    const isPostalCode = name === 'postalCode'
    const accepted = isPostalCode ? postalCodePatterns[postalMarket] : pattern
    const message = isPostalCode ? texts.invalid_postal_code : texts.illegal_characters
    const field = {
      control: form.control,
      name,
      label: texts[labels[name]],
      optionalTagLabel: isTagged ? texts.optional : undefined,
      // Both have to be there, if only as undefined: the form library keeps a rule that is left
      // out.
      rules: {
        required: canBeEmpty ? undefined : { value: true, message: texts.field_required },
        pattern: accepted ? { value: accepted, message } : canBeEmpty ? undefined : notBlank(texts),
      },
    }
    const choices = lists[name]
    if (isList || choices)
      return <ControlledDropdownInput key={name} {...field} data={choices ?? []} placeholder=" " />

    const box = {
      keyboardType: isNumeric ? ('numeric' as const) : undefined,
      editable: !locked.includes(name),
    }
    const mask = isPostalCode && postalCodeMasks[postalMarket]
    return mask ? (
      <ControlledMaskedTextInput key={name} {...field} {...box} mask={mask} maskAutocomplete />
    ) : (
      <ControlledTextInput
        key={name}
        {...field}
        {...box}
        maxLength={isPostalCode ? postalCodeMaxLengths[postalMarket] : maxLength}
        tidy={isPostalCode ? text => plainPostalCode(text, postalMarket) : undefined}
      />
    )
  })
}
