/*
 * Tries the fields together in one small form, as a person would use them, and the keys of the
 * choice list by themselves. The form tests find boxes by role, name and description, so they also
 * prove that labels and errors reach screen readers. One of them replaces the keyboard's events,
 * the clock and the scrolling, which the clean-up after each test takes back.
 */
import { isAnythingInHand } from '@qv/services/inHand'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { useForm } from 'react-hook-form'
import { Button, Keyboard } from 'react-native'
import { CheckField } from './CheckField'
import { ChoiceField } from './ChoiceField'
import { nextPlace, noPlace, type Place } from './choiceKeys'
import { FormScroll } from './FormScroll'
import { TextField } from './TextField'

type Address = { city: string; region: string; isDefault: boolean }

/**
 * The order counts for the key tests: Maryland, at index 2, is the chosen entry there, and two
 * neighbours begin with "Ma".
 */
const regions = [
  { value: 'AL', label: 'Alabama' },
  { value: 'ME', label: 'Maine' },
  { value: 'MD', label: 'Maryland' },
  { value: 'UT', label: 'Utah' },
]
const needed = (message: string) => ({ required: { value: true, message } })

function Form({ save }: { save: (address: Address) => void }) {
  // No default values, so each field starts unset.
  const { control, handleSubmit } = useForm<Address>()
  return (
    <FormScroll>
      <TextField control={control} name="city" label="City" rules={needed('Name the city')} />
      <ChoiceField
        control={control}
        name="region"
        label="Region"
        rules={needed('Choose a region')}
        choices={regions}
      />
      <CheckField
        control={control}
        name="isDefault"
        label="Use it always"
        optionalTag="(Optional)"
      />
      <Button title="Save" onPress={() => handleSubmit(address => save(address))()} />
    </FormScroll>
  )
}

const press = (role: string, name: string) => fireEvent.click(screen.getByRole(role, { name }))

test('a refused form says at each field what is wrong, and leads to the first', async () => {
  const save = jest.fn()
  render(<Form save={save} />)
  expect(screen.getByText('City').textContent).toBe('City\u00a0*')
  press('button', 'Save')
  // The form checks its fields asynchronously, hence the waiting. Finding the box by its
  // description shows that the message is tied to it.
  const city = await screen.findByRole('textbox', { description: 'Name the city' })
  const region = screen.getByRole('combobox', { name: 'Region', description: 'Choose a region' })
  await waitFor(() => expect(document.activeElement).toBe(city))

  fireEvent.change(city, { target: { value: 'Provo' } })
  await waitFor(() => expect(city.getAttribute('aria-invalid')).toBe('false'))
  press('button', 'Save')
  // With the city filled in, the region is now the first wrong field.
  await waitFor(() => expect(document.activeElement).toBe(region))
  expect(save).not.toHaveBeenCalled()

  press('combobox', 'Region')
  press('radio', 'Utah')
  // The second press of a double one, while the sheet slides away
  press('radio', 'Maine')
  // Maine came when `open` was already false, so the sheet passed it over.
  expect(region.textContent).toBe('Utah')
  press('checkbox', 'Use it always')
  press('button', 'Save')
  await waitFor(() =>
    expect(save).toHaveBeenCalledWith({ city: 'Provo', region: 'UT', isDefault: true }),
  )
})

afterEach(() => {
  jest.useRealTimers()
  jest.restoreAllMocks()
  // `scroll` is assigned by hand below, so restoring the mocks does not remove it.
  Reflect.deleteProperty(HTMLElement.prototype, 'scroll')
})

test('the first wrong field comes into view again above the keyboard that it opens', async () => {
  jest.useFakeTimers()
  const events: (() => void)[] = []
  // Keeps the listeners, so that the test itself can tell them of a keyboard. `FormScroll` calls
  // `remove` when it goes, so there must be one.
  jest.spyOn(Keyboard, 'addListener').mockImplementation((_, listener) => {
    events.push(listener as () => void)
    return { remove() {} } as never
  })
  const scroll = jest.fn()
  HTMLElement.prototype.scroll = scroll
  /** How often the form scrolls meanwhile. Fields are measured a moment later. */
  const scrolls = async (happen: () => void) => {
    // Drops earlier calls, so that only those which `happen` causes are counted.
    scroll.mockClear()
    happen()
    await act(() => jest.advanceTimersByTimeAsync(100))
    return scroll.mock.calls.length
  }
  const openKeyboard = () => {
    for (const tell of events) tell()
  }
  render(<Form save={() => {}} />)
  // No field has been shown yet, so there is nothing to bring back into view.
  expect(await scrolls(openKeyboard)).toBe(0)
  expect(await scrolls(() => press('button', 'Save'))).toBeGreaterThan(0)
  // At most 100 ms have passed on the faked clock since the field was shown, well within the
  // form's 1000.
  expect(await scrolls(openKeyboard)).toBe(1)
  // For another field, later on
  jest.advanceTimersByTime(5000)
  // After 5000 ms the keyboard no longer counts as that field's.
  expect(await scrolls(openKeyboard)).toBe(0)
})

test('what the person makes of a field is in hand until they take it back or the form goes', async () => {
  const { unmount } = render(<Form save={() => {}} />)
  const city = screen.getByRole('textbox')
  const type = (value: string) => fireEvent.change(city, { target: { value } })
  expect(isAnythingInHand()).toBe(false)
  type('Provo')
  await waitFor(() => expect(isAnythingInHand()).toBe(true))
  // The city has no default, so an empty text has to count as untouched.
  type('')
  await waitFor(() => expect(isAnythingInHand()).toBe(false))
  press('checkbox', 'Use it always')
  await waitFor(() => expect(isAnythingInHand()).toBe(true))
  unmount()
  // Checked without waiting: once the form is gone, nothing may remain in hand.
  expect(isAnythingInHand()).toBe(false)
})

const labels = regions.map(({ label }) => label)
/**
 * With every time at 0, keys that follow each other count as one word.
 */
const at = (index: number, typed = '', time = 0): Place => ({ index, typed, at: time })

// Each case gives its name, the place at the start, the keys and the index expected. For "M", "a",
// "r" from 0: "m" leads to Maine at 1, "ma" stays there, and "mar" goes on to Maryland at 2.
test.each<[string, Place, string[], number | undefined]>([
  ['an arrow leads to the chosen entry first', noPlace, ['ArrowDown'], 2],
  ['the arrows stop at the ends', at(2), ['ArrowDown', 'ArrowDown', 'ArrowDown'], 3],
  ['a letter leads to the next entry that begins so', at(1), ['m'], 2],
  ['and round again', at(2), ['m'], 1],
  ['further letters narrow it down', at(0), ['M', 'a', 'r'], 2],
  ['what nothing begins with leads nowhere', at(1), ['x'], 1],
])('%s', (_, place, keys, expected) => {
  // A key that leads nowhere gives undefined, and the place held so far goes on to the next key.
  const end = keys.reduce((held, key) => nextPlace(labels, 2, held, key, 0) ?? held, place)
  expect(end.index).toBe(expected)
})
