import type { ColorValue } from 'react-native'
import type { StoredProfile } from '../answers/ConsultationSectionData'
import type { MainList } from './MainList'

type Props = {
  data: MainList
  /** Empty where nothing was saved */
  profileData: StoredProfile
  /** Behind the answered sections */
  bgColor: ColorValue
  count: number
  /** Given a route */
  navigateToSection: (route: string) => void
}

/** How far a consultation has come, and the way to its sections. */
export function CommonDashBoard(_: Props) {
  return null
}
