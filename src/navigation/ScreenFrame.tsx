import { boundedScreen } from '@qv/mobile-ui/page/ScreenBoundary'
import { OutOfReach } from '@qv/platform/outOfReach'
import { useIsFocused } from '@react-navigation/native'
import type { ReactNode } from 'react'

/** For each root screen: one that breaks leaves the others alone, and those below another rest. */
export const ScreenFrame = ({ children }: { children: ReactNode }) => (
  <OutOfReach when={!useIsFocused()}>{boundedScreen({ children })}</OutOfReach>
)
