import { Modal, type ModalProps } from 'react-native'
import { QuestionShield } from '../base/PressShield'

/** The phone's `Modal`, which takes no press at first. */
export const PhoneModal = ({ visible = true, children, ...props }: ModalProps) => (
  <Modal visible={visible} {...props}>
    {children}
    <QuestionShield isInView={visible} />
  </Modal>
)
