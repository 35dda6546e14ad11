/*
 * Checks that services run on what a call brings, each of which returns the checked value or
 * throws a Refusal with a status and a reason. Callers can therefore go on without testing the
 * result. The field check takes its rules from a table of kinds, which also gives the result its
 * type.
 */
import { type Call, Refusal } from '../router.ts'
import { findPerson, type Person } from '../world/people.ts'
import type { World } from '../world/world.ts'

/** Refuses a call whose headers are not as they must be; the answer names the header. */
export function expectHeaders(call: Call, expected: Record<string, string | readonly string[]>) {
  for (const [name, value] of Object.entries(expected)) {
    const found = call.headers[name]
    if (found === undefined) throw new Refusal(401, { error: `Header ${name} is missing` })
    // A text must match exactly, while a list accepts whichever of its values was sent.
    if (typeof value === 'string' ? found !== value : !value.includes(found))
      throw new Refusal(401, { error: `Header ${name} is not accepted` })
  }
}

/**
 * The type that a field has once its check has passed; each kind needs a check of the same name
 * below.
 */
type Kinds = {
  text: string
  number: number
  flag: boolean
  list: unknown[]
  record: Record<string, unknown>
}

const checks: { [K in keyof Kinds]: (value: unknown) => boolean } = {
  text: value => typeof value === 'string',
  number: value => typeof value === 'number',
  flag: value => typeof value === 'boolean',
  list: Array.isArray,
  // typeof also says "object" for null and for lists, so both are ruled out by hand.
  record: value => typeof value === 'object' && value !== null && !Array.isArray(value),
}

/** The fields of a record, each of its kind; anything else is refused with 400 and the field's name. */
export function expectFields<F extends Record<string, keyof Kinds>>(
  record: unknown,
  fields: F,
): { [K in keyof F]: Kinds[F[K]] } {
  if (!checks.record(record)) throw new Refusal(400, { error: 'A record is expected' })
  for (const [name, kind] of Object.entries(fields)) {
    // A missing field reads as undefined, which no kind accepts, so every listed field is
    // required. A tcsHeadId of 7 where "text" is wanted gives "Field tcsHeadId must be a text".
    if (!checks[kind]((record as Record<string, unknown>)[name]))
      throw new Refusal(400, { error: `Field ${name} must be a ${kind}` })
  }
  // This is the record itself and not a copy, so fields that were not asked for are still in it.
  return record as { [K in keyof F]: Kinds[F[K]] }
}

export function expectPerson(world: World, wanted: Partial<Person>): Person {
  const person = findPerson(world, wanted)
  if (!person) throw new Refusal(404, { error: `No person with ${JSON.stringify(wanted)}` })
  return person
}

export function expectCountry(country: string): string {
  if (!/^[A-Z]{2}$/.test(country))
    throw new Refusal(400, { error: `"${country}" is not a country code in upper case` })
  return country
}

/** What a locale such as "en_US" names */
export function expectLocale(locale: string | null | undefined) {
  // "en_US" gives "en" and "US", and "zh-hant_TW" gives "zh-hant" and "TW". Without a match the
  // empty list leaves both undefined, which the next line refuses.
  const [, language, country] = /^([a-z]{2}(?:-[a-z]+)?)_([A-Z]{2})$/.exec(locale ?? '') ?? []
  if (!language || !country)
    throw new Refusal(400, { error: `"${locale}" is not a locale such as en_US` })
  return { language, country }
}
