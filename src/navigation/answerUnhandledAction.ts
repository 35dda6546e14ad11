import { tellNoSuchPage } from '@qv/services/navigation/useOpenRoute'
import {
  CommonActions,
  type NavigationAction,
  type NavigationContainerRef,
} from '@react-navigation/native'
import { leadToTabs } from './leadToTabs'
import type { RootRoutes } from './rootRoutes'

type Container = Pick<NavigationContainerRef<RootRoutes>, 'getRootState' | 'dispatch'>
type Target = { name?: string; params?: object }

const waysOn = ['NAVIGATE', 'PUSH', 'JUMP_TO', 'REPLACE']
const waysBack = ['GO_BACK', 'POP', 'POP_TO_TOP']

/** The tabs, and pages that lie within one, by the names that links and buttons use. */
const tabs = new Map([
  ...['Home', 'Products', 'MyProfile', 'Devices'].map(name => [name, name] as const),
  ['Selfie Timeline', 'MyProfile'],
  ['My Profile Home', 'MyProfile'],
  ['Home_Homev2', 'Home'],
])

/** Answers a navigation action that none of the open navigators can follow. */
export function answerUnhandledAction({ type, payload }: NavigationAction, container: Container) {
  if (waysBack.includes(type)) return void leadToTabs(container)
  if (!waysOn.includes(type)) return
  const { name = '', params } = (payload ?? {}) as Target
  const tab = tabs.get(name)
  const isOpen = container.getRootState()?.routes.some(route => route.name === 'TabNavEntry')
  // Open tabs know all tabs of the market, but a page within one only once that tab was shown.
  if (!tab || (isOpen && tab === name)) return tellNoSuchPage(name)
  // Above the tab's first page, so that back leads there.
  const within = tab === name ? params : { screen: name, initial: false, params }
  const target = { screen: tab, params: within }
  container.dispatch(CommonActions.navigate('TabNavEntry', target, { pop: true }))
}
