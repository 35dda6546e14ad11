import type { Device } from '@qv/device-records/devices/Device'
import type { DeviceColors } from '@qv/device-records/palette/deviceColors'
import {
  KexiScoreHistoryDisplayType,
  KexiScoreHistoryWidget,
} from '../history/KexiScoreHistoryWidget'
import type { KexiScoreDetailsParams } from '../KexiScoreInfoType'
import { KexiScoreBenefitsWidget } from './KexiScoreBenefitsWidget'

export type ScoreDetailsPart = {
  device: Device
  deviceColors: DeviceColors
  /** What the page before this one has asked for */
  scores: Omit<KexiScoreDetailsParams, 'device'>
}

/** The last treatment, those of the week, and what their scores are good for. */
export function FacialScoreDetails({ scores, ...part }: ScoreDetailsPart) {
  const widget = { ...part, data: scores.kexiScoreHistoryData }
  return (
    <>
      <KexiScoreHistoryWidget {...widget} displayType={KexiScoreHistoryDisplayType.last} />
      <KexiScoreHistoryWidget {...widget} displayType={KexiScoreHistoryDisplayType.graph} />
      <KexiScoreBenefitsWidget />
    </>
  )
}
