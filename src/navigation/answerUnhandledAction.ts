import { tellNoSuchPage } from '@pelto/services/navigation/useOpenRoute'
import {
  CommonActions,
  type NavigationAction,
  type NavigationContainerRef,
} from '@react-navigation/native'
import type { RootRoutes } from './rootRoutes'

const ways = ['NAVIGATE', 'PUSH', 'JUMP_TO', 'REPLACE']

/** A way that no open navigator has: back with nothing behind leads to the tabs. */
export function answerUnhandledAction(
  { type, payload }: NavigationAction,
  container: Pick<NavigationContainerRef<RootRoutes>, 'getRootState' | 'dispatch'>,
) {
  if (ways.includes(type)) tellNoSuchPage((payload as { name?: string } | undefined)?.name)
  const isBack = type === 'GO_BACK' || type === 'POP' || type === 'POP_TO_TOP'
  const { routes = [], index = 0 } = container.getRootState() ?? {}
  if (!isBack || routes[index]?.name === 'TabNavEntry') return
  container.dispatch(CommonActions.reset({ index: 0, routes: [{ name: 'TabNavEntry' }] }))
}
