import type { FieldValues, Path, PathValue, UseFormReturn } from 'react-hook-form'
import { placeFields } from '../services/profiles/addressForm'

/** Forms and services each have their own ways to say nothing. */
const tidy = (value: unknown) => (typeof value === 'string' ? value.trim() : value) || ''

const differs = (field: string, one: object, other: object) =>
  tidy(one[field as keyof object]) !== tidy(other[field as keyof object])

/**
 * Fields of forms, saved addresses and payments that say something only together: the street of one phone
 * and the town of another are no place.
 */
const wholes = [
  [...Object.entries(placeFields).flat(), 'paymentPostalCode', 'countryCode'],
  ['expMonth', 'expYear'],
]

/**
 * Whether a part of a whole was typed. Forms complete a place by themselves, as with the region of its
 * postal code, and write it in their own way.
 */
function isTyped(part: string, one: object, other: object) {
  const [before, after] = [one, other].map(it => `${tidy(it[part as keyof object])}`.toLowerCase())
  return before !== after && (before !== '' || /address\d/i.test(part))
}

/** Whether somebody has changed a field, or one that belongs to it */
const isChanged = (field: string, one: object, other: object) =>
  differs(field, one, other) ||
  wholes.some(parts => parts.includes(field) && parts.some(part => isTyped(part, one, other)))

/**
 * What somebody has changed of a record, a place as a whole. The rest stays as it is by the time that this
 * is saved.
 */
export const changesOf = <Saved extends object>(opened: Saved, changed: Saved): Partial<Saved> =>
  Object.fromEntries(
    Object.entries(changed).filter(([field]) => isChanged(field, opened, changed)),
  ) as Partial<Saved>

/** Shows what was changed elsewhere in a form that is open, but where its person has changed the same. */
export function showInForm<Values extends FieldValues>(
  form: Pick<UseFormReturn<Values>, 'getValues' | 'setValue' | 'clearErrors'>,
  opened: Values,
  saved: Values,
) {
  const typed = form.getValues()
  for (const [field, value] of Object.entries(saved)) {
    if (!differs(field, opened, saved) || isChanged(field, opened, typed)) continue
    const name = field as Path<Values>
    form.setValue(name, (value ?? '') as PathValue<Values, typeof name>)
    form.clearErrors(name)
  }
}
