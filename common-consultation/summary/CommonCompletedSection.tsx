import type { ColorValue } from 'react-native'
import type { StoredProfile } from '../answers/ConsultationSectionData'
import type { SummaryTexts } from './SummaryTexts'

type Props = {
  /** Of the section itself, as it was just answered */
  progressPercentage?: number
  listItem: SummaryTexts
  apiProgress: StoredProfile
  /** The section's key */
  sectionName: string
  /** Of the answered sections' icons */
  iconColor: ColorValue
  onBackButtonPress: () => void
  onContinueButtonPress: () => void
}

/** What stands at the end of a section: how far the whole consultation has come. */
export function CommonCompletedSection(_: Props) {
  return null
}
