/*
 * Renders the navigators above a plain Overview route and checks which route and parameters are
 * current after a store opens them, after a link by name, and after a change of the signed-in
 * person. The route stores, the auth store and `globalThis.__awardRouteParams` outlive each test,
 * so the order of the writes within a test matters.
 */
import { DeviceSubType, DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { endSession } from '@qv/services/signIn/session'
import { renderScreens } from '@qv/testing/renderScreens'
import { act } from '@testing-library/react'
import type { Award } from '../records/Award'
import { ActiveChallengeNavigator } from './ActiveChallengeNavigator'
import { AwardNavigator } from './AwardNavigator'
import { useActiveChallengeRouteStore, useAwardRouteStore } from './routeStores'

test('each award opens on its own, also one that another instance of the package has written', () => {
  const { container } = renderScreens({ Overview: null, AWARD_STACK: AwardNavigator })
  const first = { award: { title: 'first' } as Award }
  const second = { award: { title: 'second' } as Award }
  // Goes back after reading, so that each round starts from Overview and mounts the award's stack
  // anew.
  const paramsOf = (open: () => void) => {
    act(open)
    const { params } = container.getCurrentRoute() ?? {}
    act(() => container.goBack())
    return params
  }
  for (const params of [first, second])
    expect(paramsOf(() => useAwardRouteStore.open(container, params))).toEqual(params)
  // Emptying the store comes first: its subscription copies the empty object to the global, and
  // would wipe `first` if the two lines were swapped. With no parameters in the store,
  // AwardNavigator falls back to the global.
  useAwardRouteStore.setState({ initialParams: {} })
  globalThis.__awardRouteParams = first
  expect(paramsOf(() => container.navigate('AWARD_STACK'))).toEqual(first)
})

test('the challenges open where the link to them leads', () => {
  const screens = { Overview: null, ACTIVE_CHALLENGE_STACK: ActiveChallengeNavigator }
  const { container } = renderScreens(screens)
  const params = { deviceType: DeviceType.Corvessa, deviceSubType: DeviceSubType.Corvessa }
  for (const name of ['ACTIVE_CHALLENGE_EDIT', 'ACTIVE_CHALLENGE_MANAGEMENT'] as const) {
    act(() => useActiveChallengeRouteStore.open(container, name, params))
    expect(container.getCurrentRoute()).toMatchObject({ name, params })
    act(() => container.goBack())
  }
})

test('what a person has opened closes when somebody else signs in, not when their record comes', () => {
  const signIn = () =>
    act(() => {
      void endSession()
      useAuthStore.setState({ isAuthenticated: true })
    })
  signIn()
  const { container, routes } = renderScreens({ Overview: null, AWARD_STACK: AwardNavigator })
  act(() => container.navigate('AWARD_STACK'))
  // The record arrives within the same session, so the stack stays; the second signIn ends that
  // session and closes it.
  act(() => useAuthStore.setState({ user: { person_id: 'maya' } }))
  expect(routes()).toEqual(['Overview', 'AWARD_STACK'])
  signIn()
  expect(routes()).toEqual(['Overview'])
})
