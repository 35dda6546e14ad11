import { type ComponentProps, type ComponentRef, forwardRef, type ReactNode } from 'react'
import { InnerScreen, ScreenContext } from 'react-native-screens'

const Screen = forwardRef<ComponentRef<typeof InnerScreen>, ComponentProps<typeof InnerScreen>>(
  (props, ref) => <InnerScreen {...props} ref={ref} fullScreenSwipeEnabled={false} />,
)

/**
 * Has a swipe close pages from their edge alone, in all stacks that it holds. From iOS 26 on it would do
 * so from anywhere, and take the drags of sliders, pictures and web pages for its own.
 */
export const BackSwipeFromEdge = ({ children }: { children: ReactNode }) => (
  <ScreenContext value={Screen}>{children}</ScreenContext>
)
