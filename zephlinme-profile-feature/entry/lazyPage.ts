import { lazyScreen } from '@qv/mobile-ui/page/lazyScreen'
import { NotBuiltYetScreen } from '@qv/mobile-ui/page/NotBuiltYetScreen'
import type { ComponentType } from 'react'

/** A page whose code loads when it is first opened */
export const lazyPage = <Props extends object>(
  load?: () => Promise<ComponentType<Props>>,
): ComponentType<Props> => (load ? lazyScreen(load) : NotBuiltYetScreen)
