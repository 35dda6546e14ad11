/*
 * Checks which addresses the pattern takes, and that a masked field shows its mask while the form
 * holds only the typed signs.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { useForm } from 'react-hook-form'
import { ControlledMaskedTextInput, EMAIL_REGEX } from '.'

// Numbers in brackets are checked for their length alone, so 999 passes. The pattern covers the
// whole text, so one blank at the end is enough to fail.
test.each([
  ['ana@example.de', true],
  ['ana.b.lopez@mail.example.com', true],
  ['ana@[999.1.1.1]', true],
  ['"ana lopez"@example.com', true],
  ['ana@example.c', false],
  ['ana@example', false],
  ['ana..lopez@example.com', false],
  ['.ana@example.com', false],
  ['ana lopez@example.com', false],
  ['ana@example.com ', false],
])('%s is an address: %s', (text, isAddress) => {
  expect(EMAIL_REGEX.test(text)).toBe(isAddress)
})

/**
 * An `output` has the role "status", by which the test reads the value that the form holds.
 */
function Expiry() {
  const { control, watch } = useForm({ defaultValues: { expiry: '12/3' } })
  return (
    <>
      <ControlledMaskedTextInput
        control={control}
        name="expiry"
        label="Expiry"
        mask="99/99"
        maskAutocomplete
      />
      <output>{watch('expiry')}</output>
    </>
  )
}

// Deleting the slash of "12/" leaves "12", which the mask would complete to "12/" again; the field
// has to drop the 2 as well.
test('a field in a mask holds what was typed without the mask, which can be deleted through', () => {
  render(<Expiry />)
  const field = screen.getByRole<HTMLInputElement>('textbox')
  const type = (value: string) => {
    fireEvent.change(field, { target: { value } })
    return [field.value, screen.getByRole('status').textContent]
  }
  expect([field.value, screen.getByRole('status').textContent]).toEqual(['12/3', '123'])
  expect(type('12/3x4')).toEqual(['12/34', '1234'])
  expect(type('12/')).toEqual(['12/', '12'])
  expect(type('12')).toEqual(['1', '1'])
})
