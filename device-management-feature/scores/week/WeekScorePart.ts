import type { Device } from '../../devices/Device'
import type { DeviceColors } from '../../look/deviceColors'
import type { WeekScore } from './weekScore'
import type { WeekScoreTexts } from './weekScoreTexts'

/** What every form of the widget draws */
export type WeekScorePart = {
  device: Device
  deviceColors: DeviceColors
  forceNoKexiScore: boolean
  week: WeekScore
  texts: WeekScoreTexts
}
