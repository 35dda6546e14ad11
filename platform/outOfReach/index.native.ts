import type { ReactNode } from 'react'

type Props = { when: boolean; children: ReactNode }

/** Phones hide what lies below a screen by themselves. */
export const OutOfReach = ({ children }: Props) => children
