/*
 * Drives the dropdown through one whole choice, from the press on the box to the closed list, with
 * a small parent that holds the open state as a real caller must.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { QVDropdown } from './QVDropdown'

const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
}

function Skins({ onPick }: { onPick: (name: string, index: number) => void }) {
  const [open, setOpen] = useState(false)
  return (
    <SafeAreaProvider initialMetrics={metrics}>
      <QVDropdown
        items={[{ name: 'Dry' }, { name: 'Oily' }]}
        renderItemText={({ name }) => name}
        onItemSelected={({ name }, index) => onPick(name, index)}
        defaultPlaceholderIndex={5}
        isDropdownOpen={open}
        onDropDownPress={setOpen}
        accId="skin"
      />
    </SafeAreaProvider>
  )
}

test('a choice closes the list and shows in the box, at the very edge of the page too', async () => {
  const pick = jest.fn()
  render(<Skins onPick={pick} />)
  const box = screen.getByTestId('dropdown-btn-skin')
  // The default place 5 lies beyond the two items, so the first one shows.
  expect(box.textContent).toBe('Dry')
  fireEvent.click(box)
  // Awaited, because the list is drawn only once the box has been measured.
  fireEvent.click(await screen.findByTestId('skin-option-1'))
  expect(pick).toHaveBeenCalledWith('Oily', 1)
  // The parent hands no choice back: the box keeps it by itself.
  expect(box.textContent).toBe('Oily')
  expect(screen.queryByTestId('skin-option-1')).toBeNull()
})
