import { PressPause } from '@qv/mobile-ui/base/PressPause'
import { useIsScreenInView } from '@qv/mobile-ui/navigation'
import type { ReactNode } from 'react'

/**
 * Around the arrow of a page that comes into view with an arrow in the same place as on the page before:
 * the second press of a double one there would go back from here, too.
 */
export function WayBack({ children }: { children: ReactNode }) {
  const isInView = useIsScreenInView()
  return <PressPause key={String(isInView)}>{children}</PressPause>
}
