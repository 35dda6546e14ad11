import { tellNoSuchPage } from '@pelto/services/navigation/useOpenRoute'
import {
  CommonActions,
  type NavigationAction,
  type NavigationContainerRef,
} from '@react-navigation/native'
import { leadToTabs } from './leadToTabs'
import type { RootRoutes } from './rootRoutes'

type Container = Pick<NavigationContainerRef<RootRoutes>, 'getRootState' | 'resetRoot' | 'dispatch'>
type Target = { name?: string; params?: object }

const waysOn = ['NAVIGATE', 'PUSH', 'JUMP_TO', 'REPLACE']
const waysBack = ['GO_BACK', 'POP', 'POP_TO_TOP']

/** What the tabs hold, by the names that links and buttons use. */
const inTabs: Record<string, (params?: object) => object> = {
  Home: params => ({ screen: 'Home', params }),
  Products: params => ({ screen: 'Products', params }),
  MyProfile: params => ({ screen: 'MyProfile', params }),
  Devices: params => ({ screen: 'Devices', params }),
  // Above the tab's first page, so that back leads there.
  'Selfie Timeline': params => ({
    screen: 'MyProfile',
    params: { screen: 'Selfie Timeline', initial: false, params },
  }),
}

/** A way that none of the open navigators has. */
export function answerUnhandledAction({ type, payload }: NavigationAction, container: Container) {
  if (waysBack.includes(type)) return void leadToTabs(container)
  if (!waysOn.includes(type)) return
  const { name = '', params } = (payload ?? {}) as Target
  const isOpen = container.getRootState()?.routes.some(route => route.name === 'TabNavEntry')
  const way = !isOpen && Object.hasOwn(inTabs, name) && inTabs[name]
  if (way) container.dispatch(CommonActions.navigate('TabNavEntry', way(params)))
  else tellNoSuchPage(name)
}
