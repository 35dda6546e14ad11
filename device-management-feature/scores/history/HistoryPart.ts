/*
 * Holds the props that the history widget hands alike to each of its forms, so that one can
 * replace another.
 */
import type { Device } from '@qv/device-records/devices/Device'
import type { DeviceColors } from '@qv/device-records/palette/deviceColors'
import type { KexiScoreHistory } from '../scoreStores'
import type { ScoreHistoryContent } from './scoreHistoryContent'

/** What every form of the widget draws */
export type HistoryPart = {
  device?: Device
  deviceColors: DeviceColors
  history?: KexiScoreHistory
  texts: ScoreHistoryContent
}
