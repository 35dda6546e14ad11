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

/** The tabs, and a page that lies within one, by the names that links and buttons use. */
const tabs = new Map([
  ...['Home', 'Products', 'MyProfile', 'Devices'].map(name => [name, name] as const),
  ['Selfie Timeline', 'MyProfile'],
])

/** A way that none of the open navigators has. */
export function answerUnhandledAction({ type, payload }: NavigationAction, container: Container) {
  if (waysBack.includes(type)) return void leadToTabs(container)
  if (!waysOn.includes(type)) return
  const { name = '', params } = (payload ?? {}) as Target
  const tab = tabs.get(name)
  const isOpen = container.getRootState()?.routes.some(route => route.name === 'TabNavEntry')
  if (!tab || isOpen) return tellNoSuchPage(name)
  // Above the tab's first page, so that back leads there.
  const within = tab === name ? params : { screen: name, initial: false, params }
  container.dispatch(CommonActions.navigate('TabNavEntry', { screen: tab, params: within }))
}
