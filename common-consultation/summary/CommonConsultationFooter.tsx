import type { Picture } from '@qv/services/content/picture'
import type { ColorValue, TextStyle } from 'react-native'
import type { Fields } from '../answers/ConsultationQuestion'
import type { StoredProfile } from '../answers/ConsultationSectionData'

type Props = {
  data: FooterTexts
  profileData: StoredProfile
  bgColor?: ColorValue
  textColor?: ColorValue
  /** Of the bar around the button */
  containerBg?: ColorValue
  borderWidth?: number
  textDecorationLine?: TextStyle['textDecorationLine']
  onPress: () => void
}

export type FooterTexts = Fields<{
  /** The first one counts. */
  consultation_buttons: Fields<{
    consultation_title: string
    /** For all sections */
    consultation_time: string
    consultation_arrowConnection: Picture
  }>[]
  continue_consultation: Fields<{ consultation_title: string }>
  revisit_consultation: Fields<{ consultation_title: string }>
  consult_list: Fields<{ api_key: string; list_time: string }>[]
}>

/** Below the sections: the way on, and how long it takes. */
export function CommonConsultationFooter(_: Props) {
  return null
}
