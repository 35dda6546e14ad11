/*
 * Checks what the survey service is told, and that an intercept that has passed is displayed. A
 * page that only runs the hook is rendered, and the calls are read back from bench by name.
 */
import { setLocalization } from '@qv/services/localization/localization'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { renderScreens } from '@qv/testing/renderScreens'
import { act, waitFor } from '@testing-library/react'
import { useSurvey } from './useSurvey'

function HomePage() {
  useSurvey()
  return null
}

const calls = (name: string) =>
  bench
    .calls('survey')
    .filter(call => call.name === name)
    .map(({ args }) => args)

test('the survey service learns who is there, and shows what it has chosen', async () => {
  bench.reset()
  bench.survey({ passed: true })
  await setLocalization('CA', 'fr')
  renderScreens({ HomePage })
  expect(calls('setText')).toEqual([
    ['language', 'fr'],
    ['countrycode', 'CA'],
    ['isLoggedIn', 'false'],
  ])
  // The display comes by a timer after the evaluation, so it has to be waited for.
  await waitFor(() => expect(calls('displayIntercept')).toEqual([['feedback']]))

  act(() => useAuthStore.setState({ isAuthenticated: true }))
  expect(calls('setText').at(-1)).toEqual(['isLoggedIn', 'true'])
  // Signing in runs the focus effect again, which makes a second evaluation.
  expect(calls('evaluateProject')).toHaveLength(2)
})
