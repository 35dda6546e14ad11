import type { ReactNode } from 'react'

/** A browser sees by itself that its keyboard hides nothing. */
export const KeyboardRoom = ({ children }: { children: ReactNode }) => children

/** How much of the app's height the keyboard takes away */
export const useKeyboardHeight = () => 0
