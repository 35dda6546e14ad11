import { Modal, ModalAbove } from '@qv/platform/aboveModals'
import { useContext, useEffect } from 'react'
import type { ModalProps } from 'react-native'
import { create } from 'zustand'
import { QuestionShield } from '../base/PressShield'
import { useIsScreenInView } from '../navigation'
import { DialogContext } from '../overlay/dialog'
import { useAfterSlide } from './pageSlides'

/** How many have closed so far: what lay below one takes no press at first, either. */
export const useClosedModals = create(() => 0)

/**
 * The phone's `Modal`, which takes no press at first. It makes way while another page is in front, such
 * as one that a push has opened: an iPhone would take it away for good.
 */
export function PhoneModal({ visible: isOpen = true, children, ...props }: ModalProps) {
  const visible = useAfterSlide(useIsScreenInView() && isOpen)
  useEffect(() => {
    if (visible) return () => useClosedModals.setState(closed => closed + 1)
  }, [visible])
  const Window = useContext(DialogContext) ? ModalAbove : Modal
  return (
    <Window visible={visible} {...props}>
      {children}
      <QuestionShield isInView={visible} />
    </Window>
  )
}
