import { useEffect } from 'react'
import { Modal, type ModalProps } from 'react-native'
import { create } from 'zustand'
import { QuestionShield } from '../base/PressShield'

/** How many have closed so far: what lay below one takes no press at first, either. */
export const useClosedModals = create(() => 0)

/** The phone's `Modal`, which takes no press at first. */
export function PhoneModal({ visible = true, children, ...props }: ModalProps) {
  useEffect(() => {
    if (visible) return () => useClosedModals.setState(closed => closed + 1)
  }, [visible])
  return (
    <Modal visible={visible} {...props}>
      {children}
      <QuestionShield isInView={visible} />
    </Modal>
  )
}
