/*
 * Checks the onboarding, the greeting and the prompt through what they render, found by role,
 * label or test identifier. The user is put straight into the real auth store, so the greeting
 * passes through the same name lookup as in the app.
 */
import { useAuthStore } from '@qv/services/signIn/authStore'
import { fireEvent, render, screen } from '@testing-library/react'
import { CommonOnBoarding } from './CommonOnBoarding'
import { CommonWelcomeUI } from './CommonWelcomeUI'
import { PromptModal } from './PromptModal'

// The slides have no pictures, so the images found here are the rows of dots.
test('each slide has its own dots, and the third stands on two lines', () => {
  const slide = { title: 'Hello', description: 'One. Two. Three.' }
  // The empty slide in the middle shows that dots do not depend on content.
  render(<CommonOnBoarding item={[slide, {}, slide]} count={3} />)
  expect(screen.getAllByRole('img').map(dots => dots.getAttribute('aria-label'))).toEqual([
    '1 / 3',
    '2 / 3',
    '3 / 3',
  ])
  // Gives undefined rather than throwing when the element is not there.
  const text = (part: string) => screen.queryByTestId(`common-onboarding-${part}`)?.textContent
  expect(text('description-0')).toBe('One. Two. Three.')
  expect([text('description-2'), text('sub-description-2')]).toEqual(['One', ' Two'])
})

// The `count` of 3 is ignored for the app's own slide, and a single page shows no dots.
test('a consultation without slides says in one what it is', () => {
  render(<CommonOnBoarding item={[]} count={3} />)
  screen.getByRole('heading', { name: 'Your consultation' })
  expect(screen.queryByRole('img')).toBeNull()
})

// The order of the names: the preferred name in `qjData`, then the one in the profile, then the
// local account name, then the user name. A blank name is passed over, and an empty one in
// `qjData` also hides the profile's, as the last row shows.
test.each([
  ['Mia', { preferredName: 'Mia', accountNameLocal: 'M. Berg' }],
  ['M. Berg', { preferredName: ' ', accountNameLocal: 'M. Berg' }],
  ['mia7', {}],
  ['Mimi', { preferredName: 'Mia' }, { preferredName: 'Mimi' }],
  ['M. Berg', { preferredName: 'Mia', accountNameLocal: 'M. Berg' }, { preferredName: '' }],
])('a section greets %s', (name, user_profile, ...[qjData]: object[]) => {
  // Rows without a third entry leave `qjData` undefined, which spreads to an empty object. The
  // store outlives a test, so each row sets its own user.
  useAuthStore.setState({
    user: { user_profile, preferred_username: 'mia7', qjData: { ...qjData } },
  })
  // Only the first "{Name}" is replaced, and the space and line break at the ends go.
  render(<CommonWelcomeUI welcomeContent={' Hi {Name}, {Name}\n'} />)
  expect(screen.getByTestId('common-welcome-description').textContent).toBe(`Hi ${name}, {Name}`)
})

test('a prompt goes once its answer has been given', () => {
  // Records the calls in order: "Go" adds "left" and "gone", "Stay" adds one more "gone".
  const done: string[] = []
  const prompt = (continueButton: string) => (
    <PromptModal
      continueButton={continueButton}
      cancelButton="Stay"
      onContinue={() => done.push('left')}
      cancelModal={() => done.push('gone')}
    />
  )
  const { rerender } = render(prompt('Go'))
  fireEvent.click(screen.getByRole('button', { name: 'Go' }))
  fireEvent.click(screen.getByRole('button', { name: 'Stay' }))
  expect(done).toEqual(['left', 'gone', 'gone'])
  // An empty text removes the continue button, and only the one for staying is left.
  rerender(prompt(''))
  expect(screen.getAllByRole('button')).toHaveLength(1)
})
