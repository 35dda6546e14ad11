import type { ReactNode } from 'react'

export { Modal, Modal as ModalAbove } from 'react-native'

type Props = { isDialog?: boolean; children: ReactNode }

/** Draws what it holds above every screen. In a browser all screens lie in one layer anyway. */
export const AboveModals = ({ children }: Props) => children
