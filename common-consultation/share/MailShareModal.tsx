import type { Picture } from '@qv/services/content/picture'
import { View } from 'react-native'
import type { Fields } from '../answers/ConsultationQuestion'

export type ShareTexts = Fields<{
  title: string
  email_text: string
  email_subject: string
  email_subject_text: string
  lead_up_message: string
  lead_up_text: string
  terms_condition: Fields<{ terms_text: string; terms_link: string }>
  send_button: string
  cancel_button: string
  mail_iconConnection: Picture
}>

type Props = {
  shareData: ShareTexts
  /** Begins the test identifier of its panel */
  testIdentifier: string
  sendAction: (subject: string, message: string) => void
  cancelModal: () => void
  navigateToTermsandCondition: () => void
}

export const MailShareModal = (_: Props) => <View />
