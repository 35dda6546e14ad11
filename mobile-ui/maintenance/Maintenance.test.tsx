/*
 * Checks the hidden exit's count from both sides: seven clicks leave the route at `Maintenance`,
 * and the eighth changes it to the one given as `navRouteName`.
 */
import { renderScreens } from '@qv/testing/renderScreens'
import { fireEvent, screen } from '@testing-library/react'
import { Maintenance } from './Maintenance'

test('the eighth press on the hidden exit leads out', () => {
  const content = { title: 'Closed', body: 'Soon' }
  const { container } = renderScreens({
    Maintenance: <Maintenance navRouteName="Way out" content={content} />,
    'Way out': null,
  })
  const exit = screen.getByTestId('maintenance-screen-btn')
  for (let press = 1; press <= 7; press++) fireEvent.click(exit)
  expect(container.getCurrentRoute()?.name).toBe('Maintenance')
  fireEvent.click(exit)
  expect(container.getCurrentRoute()?.name).toBe('Way out')
})
