/*
 * Renders the dashboard with different saved profiles and checks how it sorts the sections, what
 * progress it shows and where presses lead. `open` returns the mock that receives the routes, and
 * `names` reads the rows of one list in their order on the page. A section finds its saved entry
 * by `api_key`, while a press hands on its `list_key`.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import type { StoredProfile } from '../answers/ConsultationSectionData'
import { CommonDashBoard } from './CommonDashBoard'

const data = {
  welcome_consultation: { progress_status: '{percentage}% of {percentage}' },
  incomplete_status: 'Still open',
  complete_status: 'Done',
  consult_list: ['You', 'Skin', 'Life', 'Photo', 'Goals'].map(name => ({
    api_key: name.toLowerCase(),
    list_key: `${name} page`,
    list_title: name,
    list_time: '2 min',
  })),
  consultation_text: 'Answer something first',
  recommendation_list: [{ list_title: 'Products', navigation_key: 'Products page' }],
}

function open(profileData: StoredProfile) {
  const navigateToSection = jest.fn()
  const props = { data, bgColor: 'green', count: 0, navigateToSection }
  render(<CommonDashBoard {...props} profileData={profileData} />)
  return navigateToSection
}

const names = (list: string) =>
  [...screen.getByTestId(`consultation-dashboard-${list}-section-list`).children].map(row =>
    row.getAttribute('aria-label'),
  )
const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }))

test('before the first answer all sections are open, and what follows from them is locked', () => {
  const navigateToSection = open({})
  expect(names('incompleted')).toHaveLength(5)
  expect(screen.queryByText('Done')).toBeNull()
  // The press brings up a notice instead of a route. Finding its Close button proves that it is
  // there, as `getByRole` throws otherwise.
  press('Products')
  expect(navigateToSection).not.toHaveBeenCalled()
  press('Close')
  expect(screen.queryByText('Answer something first')).toBeNull()
})

test('sections with answers stand apart, and can be opened again', () => {
  const navigateToSection = open({
    you: { percentageProgress: 100 },
    skin: { percentageProgress: 0 },
    life: { percentageProgress: 30 },
    photo: {},
  })
  // A progress of 0, an empty record and a missing entry all count as unanswered.
  expect(names('incompleted')).toEqual(['Skin, 2 min', 'Photo, 2 min', 'Goals, 2 min'])
  expect(names('completed')).toEqual(['You, 2 min, Answered', 'Life, 2 min, Answered'])
  expect(screen.getAllByRole('heading').map(it => it.textContent)).toEqual(['Still open', 'Done'])
  // Two of five sections have answers, which makes 40. How far each has come does not matter: the
  // mean of 100 and 30 over five would be 26.
  expect(screen.getByRole('progressbar').getAttribute('aria-valuenow')).toBe('40')
  // Only the first placeholder is filled, since `replace` with a string stops after one match.
  screen.getByText('40% of {percentage}')
  expect(screen.queryByText('Answer something first')).toBeNull()
  // A pattern, because the row's label goes on after the name with its time.
  press(/^Goals/)
  press(/^Life/)
  press('Products')
  expect(navigateToSection.mock.calls).toEqual([['Goals page'], ['Life page'], ['Products page']])
})
