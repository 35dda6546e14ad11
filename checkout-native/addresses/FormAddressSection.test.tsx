/*
 * Drives the address section inside a real react-hook-form form by accessible roles and names, for
 * the markets and languages that each table gives. Every test goes through `open`, which sets the
 * market, loads its texts and lists and only then draws, so the fields can be queried at once.
 * What the form holds is read through `values`, which `Form` points at its own form when it is
 * drawn, and what it hands on arrives in `save`. In the last group the postal code look-up is
 * answered by hand, so a test decides when each answer comes.
 */
import { setConfigurations } from '@qv/services/configuration/configurationStore'
import { setLocalization } from '@qv/services/localization/localization'
import { regionTable } from '@qv/services/localization/regionTable'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { act, fireEvent, render, renderHook, screen, within } from '@testing-library/react'
import { useForm } from 'react-hook-form'
import { Button } from 'react-native'
import {
  type PostalRecord,
  ShippingProfileClient,
} from '../services/profiles/ShippingProfileClient'
import { FormAddressSection, loadAddressForm, useShippingAddressTranslations } from '.'
import type { AddressValues } from './AddressForm'
import { en } from './texts/en'

/**
 * Runs only when no rule refuses the form, so its number of calls tells whether an address was
 * taken.
 */
const save = jest.fn()
let values = (): AddressValues => ({})

function Form({ address }: { address: AddressValues }) {
  const form = useForm<AddressValues>({ defaultValues: address })
  values = form.getValues
  return (
    <>
      <FormAddressSection form={form} />
      <Button title="Save" onPress={() => form.handleSubmit(it => save(it))()} />
    </>
  )
}

/**
 * The locale has to be set first, as `loadAddressForm` reads the market from it.
 */
async function open(country: string, language: string, address: AddressValues = {}) {
  await act(async () => {
    await setLocalization(country, language)
    await loadAddressForm()
  })
  return render(<Form address={address} />)
}

/**
 * `getByRole` throws unless exactly one field has the name, so each use checks the label as well.
 */
const field = (name: string) => screen.getByRole<HTMLInputElement>('textbox', { name })
const list = (name: string) => screen.getByRole('combobox', { name })
/**
 * Replaces the whole text in one change, not key by key.
 */
const type = (name: string, text: string) =>
  fireEvent.change(field(name), { target: { value: text } })
/**
 * The form validates asynchronously, and the async `act` waits until messages and `save` have
 * settled.
 */
const submit = () => act(async () => fireEvent.click(screen.getByRole('button', { name: 'Save' })))
/** The nearest of what a field is chosen from */
const choicesOf = (name: string) => {
  fireEvent.click(list(name))
  return within(screen.getByRole('radiogroup', { name })).getAllByRole('radio')
}
async function choose(name: string, choice: string) {
  // When no choice has this text nothing is clicked, and the values compared afterwards show it.
  const found = choicesOf(name).find(it => it.textContent === choice)
  await act(async () => found && fireEvent.click(found))
}

beforeEach(() => {
  save.mockClear()
  // Errors are still printed.
  for (const level of ['log', 'warn'] as const) jest.spyOn(console, level).mockImplementation()
})

/**
 * A country with two languages gives two cases.
 */
const locales = regionTable
  .flatMap(it => it.countryname)
  .flatMap(({ countryCode, languageCodes }) => languageCodes.map(it => [countryCode, it] as const))

test.each(locales)(
  '%s, "%s": fields have labels of their own, and say what is missing',
  async (country, language) => {
    await open(country, language)
    await submit()
    // Without a pattern this finds every field, with `/./` only those that a message describes.
    const fieldsWith = (description?: RegExp) => [
      ...screen.queryAllByRole('textbox', { description }),
      ...screen.queryAllByRole('combobox', { description }),
    ]
    const fields = fieldsWith()
    const labels = fields.map(it => it.getAttribute('aria-label'))
    expect(labels).not.toContain('')
    // Two fields with the same label would make the set smaller than the list.
    expect(new Set(labels).size).toBe(fields.length)
    // Required fields, and no others, have a message after an empty form is submitted. Both sides
    // list text boxes before drop-downs, so their order agrees.
    expect(fieldsWith(/./)).toEqual(
      fields.filter(it => it.getAttribute('aria-required') === 'true'),
    )
    // These markets have no section. The checks above pass for them on empty lists, so the absence
    // of fields is checked by itself.
    const hasNone = ['HK', 'CN', 'TW', 'KR', 'IL', 'ZA'].includes(country)
    expect(fields.length > 0 ? 'fields' : 'no fields').toBe(hasNone ? 'no fields' : 'fields')
  },
)

type Texts = ReturnType<typeof useShippingAddressTranslations>

// The last column names the texts that may be empty, in alphabetical order because the keys found
// are sorted before they are compared.
test.each<[country: string, language: string, Partial<Texts>, empty?: (keyof Texts)[]]>([
  ['US', 'en', { city_label: 'City', district_label: 'Suburb', postal_code_label: 'Postal Code' }],
  ['NC', 'fr', { address1_label: 'Adresse', district_label: 'Suburb' }],
  ['HU', 'hu', { city_label: 'Település' }, ['district_label', 'region_label', 'ship_from_text']],
  [
    'ID',
    'in',
    { field_required: 'Wajib diisi' },
    ['district_label', 'illegal_characters', 'ship_from_text'],
  ],
  ['SK', 'sk', { city_label: 'Town/City', illegal_characters: 'Illegal characters' }],
  ['TW', 'zh', { continue_text: '繼續' }],
  ['JP', 'ja', { email_label: 'メールアドレス' }, ['address2_label', 'optional']],
])(
  'the texts of %s in "%s" are those of the language, but for what the market says otherwise',
  async (country, language, expected, empty = []) => {
    await open(country, language)
    const { current: texts } = renderHook(useShippingAddressTranslations).result
    expect(texts).toMatchObject(expected)
    // English serves as the full list of keys, so a key that another language lacks counts as
    // empty too.
    const english = Object.keys(en.texts) as (keyof Texts)[]
    expect(english.filter(key => !texts[key]).sort()).toEqual(empty)
  },
)

// The country saved in the address decides over the market: in DE an address in NL takes '1012ab'.
// An empty country leaves the market's rule, and 'XX', which has no rule of its own, takes any
// text but none.
test.each<[market: string, country: string | undefined, taken: string, refused: string]>([
  ['AR', undefined, 'c1425abc', 'C1425'],
  ['CA', undefined, 'k1a 0b1', 'K1A0B1'],
  ['DE', undefined, '10115', '1010'],
  ['DE', '', '10115', '1010'],
  ['DE', 'NL', '1012ab', '1012'],
  ['DE', 'XX', 'any 12345678', ''],
  ['ES', undefined, '28013', '51071'],
  ['FR', undefined, '99123', '97100'],
  ['GB', undefined, 'sw1a1aa', 'SW1A'],
  ['IS', undefined, '101', '10'],
  ['JP', undefined, '150-0001', '1500001'],
  ['PF', undefined, '98714', '98814'],
  ['PL', undefined, '00-950', '0-0950'],
  ['PT', undefined, '1100-148', '1100-14'],
  ['US', undefined, '84601-1234', '846011234'],
])(
  '%s, for an address in %s: takes the postal code "%s", not "%s"',
  async (market, country, taken, refused) => {
    await open(market, 'en', { country })
    // The label differs by market, so it is read from the field and then used as the exact name.
    const label =
      screen.getByRole('textbox', { name: /post|郵便/i }).getAttribute('aria-label') ?? ''
    const isTaken = async (code: string) => {
      type(label, code)
      await submit()
      // Only this field's message counts, as other fields are left empty and may hold the form
      // back themselves.
      return !field(label).getAttribute('aria-describedby')
    }
    expect([await isTaken(taken), await isTaken(refused)]).toEqual([true, false])
  },
)

test('a Portuguese postal code is typed with its hyphen, and kept without', async () => {
  await open('PT', 'pt')
  type('Código postal (XXXX-XXX)', '1100-148')
  // The box shows the mask 9999-999, while the form holds the bare digits, so the pattern is
  // tested against '1100148'.
  expect(field('Código postal (XXXX-XXX)').value).toBe('1100-148')
  expect(values().postalCode).toBe('1100148')
})

// Wide digits, other dashes and outer blanks are tidied before the check. A code with a digit too
// many is refused and not cut: '84601-12345' does not become '84601-1234'. `undefined` stands for
// refused.
test.each([
  ['JP', '１５０−０００１', '150-0001'],
  ['PL', '00–950', '00-950'],
  ['US', ' 84601 ', '84601'],
  ['US', '84601-12345', undefined],
  ['DE', '101155', undefined],
  ['PT', '1100-1489', undefined],
])('%s: the postal code "%s" goes on as %s', async (market, written, expected) => {
  await open(market, 'en')
  const code = screen.getByRole('textbox', { name: /post/i })
  fireEvent.change(code, { target: { value: written } })
  await submit()
  expect(!code.getAttribute('aria-describedby')).toBe(expected !== undefined)
  if (expected) expect(values().postalCode).toBe(expected)
})

// Both '𠮷' and '🏠' take two UTF-16 units, yet only the first is taken, so length in units cannot
// decide.
test.each([
  ['神宮前１−２−３', true],
  ['1‐2‐3 𠮷野第Ⅱビル', true],
  ['山﨑荘①', true],
  ['Straße 5', false],
  ['1-2-3 🏠', false],
])('the Japanese street "%s" is taken: %s', async (street, isTaken) => {
  await open('JP', 'en')
  type('Address Line One', street)
  await submit()
  expect(!field('Address Line One').getAttribute('aria-describedby')).toBe(isTaken)
})

test('blanks are no city, though they may stand in a field that can be empty', async () => {
  await open('DE', 'en', { address1: 'Elm 4', postalCode: '10115' })
  // To the form library's `required` two blanks are a value, so it takes a pattern to refuse them.
  type('Town/City', '  ')
  type('Address Line Two', ' ')
  await submit()
  expect(save).not.toHaveBeenCalled()
  // Only the city changes between the two submits, so the blank in the second address line was no
  // obstacle.
  type('Town/City', 'Berlin')
  await submit()
  expect(save).toHaveBeenCalledTimes(1)
})

test('a street that is typed too long stays and is refused, a stored one passes', async () => {
  // These are 52 characters where 35 are allowed. It passes because the form was opened with it.
  const stored = '418 Juniper Lane Building Number Four, Apartment 17b'
  await open('US', 'en', { address1: stored, city: 'Provo', region: 'UT', postalCode: '84601' })
  await submit()
  expect(save).toHaveBeenCalledTimes(1)
  // One more character makes it a new text, to which the limit applies.
  type('Address Line One', `${stored}c`)
  await submit()
  expect(save).toHaveBeenCalledTimes(1)
  expect(field('Address Line One').value).toBe(`${stored}c`)
  expect(screen.getByText('This is too long. There is room for 35 characters.')).toBeTruthy()
  // Typed back to the stored text it passes again: what counts is the text, not whether the field
  // was touched.
  type('Address Line One', stored)
  await submit()
  expect(save).toHaveBeenCalledTimes(2)
})

test.each<[string, AddressValues, AddressValues]>([
  ['AR', { country: 'US' }, { country: 'AR' }],
  ['PH', { city: 'Cebu' }, { region: 'PH', city: 'Cebu' }],
  ['SG', { city: 'Singapur' }, { region: 'SG', city: 'Singapore' }],
])('an address in %s has what is the same for all there', async (country, address, expected) => {
  // Nothing is typed or submitted here, so drawing the section alone has to set these values.
  await open(country, 'en', address)
  expect(values()).toMatchObject(expected)
})

describe('places from lists', () => {
  test('in Vietnam each choice empties what was chosen below it', async () => {
    const address = { region: 'HNO', district: 'Ba Đình', city: 'Phúc Xá' }
    await open('VN', 'en', address)
    expect(values()).toMatchObject(address)
    // The second ward of Ba Đình shows that the list follows the saved district.
    expect(choicesOf('Ward')[1]?.textContent).toBe('Trúc Bạch')
    // The district is the second of three levels, so only the ward below it is emptied.
    await choose('District', 'Hoàn Kiếm')
    expect(values()).toMatchObject({ region: 'HNO', district: 'Hoàn Kiếm', city: '' })
    // A change at the top level empties both levels below.
    await choose('Province', 'Hải Dương')
    expect(values()).toMatchObject({ region: 'HDU', district: '', city: '' })
    expect(choicesOf('District')[0]?.textContent).toBe('Hải Dương')
    // Without a district there are no wards, and the drop-down shows its placeholder, a single
    // blank.
    expect(list('Ward').textContent).toBe(' ')
  })

  test('what lies in a Vietnamese district that is not listed is chosen anew', async () => {
    // 'ba đình' does not equal the listed 'Ba Đình', so its list of wards is empty and the ward is
    // dropped. The district stays, because its own list, that of the region, has entries.
    await open('VN', 'en', { region: 'HNO', district: 'ba đình', city: 'Phúc Xá' })
    expect(values()).toMatchObject({ region: 'HNO', district: 'ba đình', city: '' })
  })

  // What is emptied follows the levels of each market: in CO the city, in PE the district but not
  // the city, in CL nothing.
  test.each<[string, AddressValues, string, string, AddressValues]>([
    [
      'CO',
      { region: 'ANT', city: 'Medellín' },
      'Departamento',
      'Boyacá',
      { region: 'BOY', city: '' },
    ],
    [
      'PE',
      { region: 'LIM', district: 'Lima', city: 'Surco' },
      'Departamento',
      'Loreto',
      { region: 'LOR', district: '', city: 'Surco' },
    ],
    [
      'CL',
      { region: 'RM', district: 'ÑUÑOA' },
      'Región',
      'Valparaíso',
      { region: 'VS', district: 'ÑUÑOA' },
    ],
  ])(
    '%s: an address stays as it was saved until another region is chosen',
    async (country, address, label, choice, expected) => {
      // The added fields let the form pass its rules. 'Santiago' is used only where the case names
      // no city.
      await open(country, 'es', {
        ...address,
        address1: 'Calle 10',
        postalCode: '15038',
        city: address.city ?? 'Santiago',
      })
      await submit()
      expect(save).toHaveBeenCalledWith(expect.objectContaining(address))
      await choose(label, choice)
      expect(values()).toMatchObject(expected)
    },
  )
})

describe('a place by its postal code', () => {
  // Settles the look-up of a code, by that code. A code that was not asked for has no entry, and
  // `?.` then does nothing.
  let answers: Record<string, (places: PostalRecord[] | Error) => Promise<void>>

  beforeEach(() => {
    answers = {}
    jest.spyOn(ShippingProfileClient.prototype, 'getCitiesByPostalCode').mockImplementation(
      (_, code) =>
        new Promise((resolve, reject) => {
          // An `Error` makes the look-up fail, anything else is its result.
          answers[code] = it => act(async () => (it instanceof Error ? reject(it) : resolve(it)))
        }),
    )
    setConfigurations({
      CUSTOMER_API_CLIENT_ID: 'id',
      CUSTOMER_API_CLIENT_SECRET: 'secret',
      MOBILE_APP_ENVIRONMENT: 'test',
      ORVANTA_URL: 'https://test.example',
    })
    useAuthStore.setState({ isAuthenticated: true, user: { user_profile: { sapId: '7' } } })
  })
  // `true` replaces the whole state instead of merging, so the sign-in does not reach other tests.
  afterEach(() => act(() => useAuthStore.setState(useAuthStore.getInitialState(), true)))

  test('fills what a saved address lacks, and after another code all of it', async () => {
    const saved = { postalCode: '150-0001', city: 'Shibuya', region: '', district: '' }
    await open('JP', 'ja', saved)
    expect(values()).toMatchObject(saved)
    await answers['150-0001']?.([{ city: '渋谷区', region: '13', district: '神宮前' }])
    // The code is still the saved one, so only the empty region and district are filled and
    // 'Shibuya' stays.
    expect(values()).toMatchObject({ city: 'Shibuya', region: '13', district: '神宮前' })
    expect(list('都道府県').textContent).toBe('東京都')

    const code = screen.getByRole('textbox', { name: /郵便番号/ })
    fireEvent.change(code, { target: { value: '530-000' } })
    // The unfinished code is already another one, so what belonged to the old code goes before any
    // answer.
    expect(values()).toMatchObject({ city: '', region: '', district: '' })
    fireEvent.change(code, { target: { value: '530-0001' } })
    const osaka = { city: '大阪市北区', region: '27', district: '梅田' }
    await answers['530-0001']?.([osaka])
    // This failure belongs to a code no longer in the field, and must neither undo the newer place
    // nor mark the code as invalid.
    await answers['530-000']?.(new Error('unknown'))
    expect(values()).toMatchObject(osaka)
    expect(code.getAttribute('aria-invalid')).toBe('false')
  })

  test('what was typed while the service is down stays, and can be ordered to', async () => {
    await open('MY', 'en', {
      postalCode: '50450',
      city: 'Kuala Lumpur',
      address1: 'Jalan Ampang 1',
    })
    await answers['50450']?.(new Error('down'))
    // The failed look-up marks the code, but is no rule of the form, so the submit below goes
    // through.
    expect(field('Post Code').getAttribute('aria-invalid')).toBe('true')
    type('State', '14')
    await submit()
    expect(save).toHaveBeenCalledWith(
      expect.objectContaining({ city: 'Kuala Lumpur', region: '14' }),
    )
  })

  test('in Mexico the districts are typed until the postal code tells them', async () => {
    const roma = { city: 'Cuauhtémoc', region: 'CMX', district: 'Roma Norte' }
    await open('MX', 'es', { address1: 'Durango 1' })
    const [code, region, city, district] = [
      'Código postal',
      'Estado',
      'Ciudad/Municipio/Alcaldía',
      'Colonia/Area',
    ] as const
    type(code, '06700')
    // Without an answer there are no districts to list, and the field remains a text box.
    await answers['06700']?.(new Error('down'))
    type(region, 'CMX')
    type(city, 'Cuauhtémoc')
    type(district, 'Roma')
    await submit()
    expect(save).toHaveBeenCalledWith(expect.objectContaining({ ...roma, district: 'Roma' }))

    type(code, '06701')
    // The typed 'Roma' is not among 'Roma Norte' and 'Condesa', so it is emptied and has to be
    // chosen.
    await answers['06701']?.([roma, { ...roma, district: 'Condesa' }])
    expect(values()).toMatchObject({ ...roma, district: '' })
    // City and region equal what was found, which locks them.
    expect([field(region).readOnly, field(city).readOnly]).toEqual([true, true])
    await choose(district, 'Condesa')

    type(code, '99999')
    await answers['99999']?.([])
    // The look-up had filled region and city, so they go with the old code. The district was
    // chosen by hand and stays, in a text box again.
    expect(values()).toMatchObject({ region: '', city: '', district: 'Condesa' })
    expect([field(region).readOnly, field(district).value]).toEqual([false, 'Condesa'])
  })

  test('a saved Mexican district stays, though the postal code has others', async () => {
    await open('MX', 'es', { postalCode: '06700', region: 'DIF', city: 'México', district: 'Roma' })
    // The code is the saved one, so the answer changes none of the filled fields.
    await answers['06700']?.([{ city: 'Cuauhtémoc', region: 'CMX', district: 'Condesa' }])
    expect(values()).toMatchObject({ region: 'DIF', city: 'México', district: 'Roma' })
    // The saved district is added to those found, or the drop-down could not show it.
    expect(list('Colonia/Area').textContent).toBe('Roma')
    // 'DIF' is not the 'CMX' that was found, so the field is not locked.
    expect(field('Estado').readOnly).toBe(false)
  })
})
