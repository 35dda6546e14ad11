import type { ReactNode } from 'react'

/** A browser has no swipe that closes a page. */
export const BackSwipeFromEdge = ({ children }: { children: ReactNode }) => children
