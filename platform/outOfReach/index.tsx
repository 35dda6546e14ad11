import type { ReactNode } from 'react'

type Props = { when: boolean; children: ReactNode }

/** Keeps the keyboard and the screen reader out of what lies below another screen. */
export const OutOfReach = ({ when, children }: Props) => (
  <div inert={when} style={{ display: 'contents' }}>
    {children}
  </div>
)
