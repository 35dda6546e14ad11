/*
 * Bundles the device, its colours and texts with a week that is already worked out, so that parts
 * like WeekGraph need no store.
 */
import type { Device } from '@qv/device-records/devices/Device'
import type { DeviceColors } from '@qv/device-records/palette/deviceColors'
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
