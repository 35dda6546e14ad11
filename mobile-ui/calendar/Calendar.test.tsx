/*
 * Opens the calendar in German and picks a year, a month and a day through the same presses a
 * person would make. Each of these tests checks both what the callback hears and what the field
 * then shows. The last ones check only which month comes into view for a provisional end date.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import type { ComponentProps } from 'react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Calendar } from './Calendar'
import { createCalendarDataOnStartAndEndDates } from './calendarData'

/**
 * With these the provider has its insets from the start; it would otherwise wait for a measurement
 * that the test's browser does not deliver, and show nothing.
 */
const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
}

/**
 * The empty `accId` makes the field's identifier end in a hyphen. Await the result, as the helper
 * text is found only once the pop-up is there.
 */
const open = (props: Omit<ComponentProps<typeof Calendar>, 'locale'>) => {
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <Calendar locale="de-DE" accId="" {...props} />
    </SafeAreaProvider>,
  )
  fireEvent.click(screen.getByTestId('calendar-date-'))
  return screen.findByTestId('acc-helper')
}
const press = (id: string) => fireEvent.click(screen.getByTestId(id))
const label = () => screen.getByTestId('selected-date-text').textContent
const title = () => screen.getByTestId('year-header-text').textContent

const payload = createCalendarDataOnStartAndEndDates('2022-11-15', '2024-02-10')

test('a picked year is told, and shows in the field', async () => {
  const pick = jest.fn()
  await open({ payload, type: 'year', preferredLabelFormat: 'YYYY', selectedYearCallback: pick })
  press('year-picker-btn-1')
  expect(pick).toHaveBeenCalledWith(2023)
  expect(label()).toBe('2023')
})

test('a month of another year is reached by the arrows', async () => {
  const pick = jest.fn()
  // The end, February 2024, is in view at first, so one step back gives 2023. Months are numbered
  // from 0 here: `month-2` is March.
  await open({ payload, type: 'month', selectedMonthCallback: pick })
  press('year-prev-btn')
  press('month-2')
  expect(pick).toHaveBeenCalledWith('2023-03', payload)
  expect(label()).toBe('März 2023')
})

test('a day of another month is reached by way of the years and months', async () => {
  const pick = jest.fn()
  await open({
    payload,
    type: 'day',
    forStartDate: true,
    allowYearDropdown: true,
    preferredLabelFormat: 'D. MMMM YYYY',
    selectedDayCallback: pick,
  })
  expect(label()).toBe('15. November 2022')
  // The first two presses lead from days to months to years. February 2024 begins on a Thursday,
  // so its first day is the fifth cell, number 4.
  for (const id of ['year-btn', 'year-btn', 'year-picker-btn-0', 'month-1', 'onDateClick-4'])
    press(id)
  expect(pick).toHaveBeenCalledWith('2024-02-01')
  expect(label()).toBe('1. Februar 2024')
})

test.each([
  ['shows the month of', '2023-05-04', 'Mai 2023'],
  ['stays where it is for', '2031-05-04', 'Februar 2024'],
])('a calendar %s an end that is being chosen, %s', async (_, end, month) => {
  const pending = { ...payload, tempStartDate: '2023-01-01', tempEndDate: end }
  await open({ payload: pending, type: 'day' })
  expect(title()).toBe(month)
})
