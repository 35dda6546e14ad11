import { type AuthUser, useAuthStore } from '@qv/services/signIn/authStore'
import { renderScreens } from '@qv/testing/renderScreens'
import { act } from '@testing-library/react'
import { ActiveChallengeNavigator } from './ActiveChallengeNavigator'
import { AwardNavigator } from './AwardNavigator'
import { useActiveChallengeRouteStore, useAwardRouteStore } from './routeStores'

test('each award opens on its own, also one that another instance of the package has written', () => {
  const { container } = renderScreens({ Overview: null, AWARD_STACK: AwardNavigator })
  const openAward = () => {
    act(() => container.navigate('AWARD_STACK'))
    const { params } = container.getCurrentRoute() ?? {}
    act(() => container.goBack())
    return params
  }
  const { setInitialParams } = useAwardRouteStore.getState()
  setInitialParams({ award: 'first' })
  expect(openAward()).toEqual({ award: 'first' })
  setInitialParams({ award: 'second' })
  expect(openAward()).toEqual({ award: 'second' })
  useAwardRouteStore.setState({ initialParams: {} })
  expect(openAward()).toEqual({ award: 'second' })
})

test('the challenges open where the link to them leads', () => {
  const { container } = renderScreens({ Overview: null, CHALLENGES: ActiveChallengeNavigator })
  const { setInitialRoute, setInitialParams } = useActiveChallengeRouteStore.getState()
  setInitialParams({ deviceType: 1 })
  for (const name of ['ACTIVE_CHALLENGE_EDIT', 'ACTIVE_CHALLENGE_MANAGEMENT'] as const) {
    setInitialRoute(name)
    act(() => container.navigate('CHALLENGES'))
    expect(container.getCurrentRoute()).toMatchObject({ name, params: { deviceType: 1 } })
    act(() => container.goBack())
  }
})

test('what a person has opened closes when somebody else signs in', () => {
  const signIn = (person_id: string) =>
    act(() => useAuthStore.setState({ user: { person_id } as AuthUser }))
  signIn('maya')
  const { container, routes } = renderScreens({ Overview: null, AWARD_STACK: AwardNavigator })
  act(() => container.navigate('AWARD_STACK'))
  signIn('theo')
  expect(routes()).toEqual(['Overview'])
})
