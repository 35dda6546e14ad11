/*
 * Chooses one of three forms for the same history and lays a veil over it while new scores are
 * being loaded. The figures come from the shared store, the texts from the content service, and a
 * common hook decides whether a request is due. Two forms on one page therefore show the same
 * history.
 */
import type { Device } from '@qv/device-records/devices/Device'
import type { DeviceColors } from '@qv/device-records/palette/deviceColors'
import { usePartContent } from '@qv/device-records/partContent'
import { BusyVeil } from '@qv/mobile-ui/overlay/BusyVeil'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import dayjs from 'dayjs'
import { View } from 'react-native'
import { getKexiScoreHistory } from '../../service/scores'
import { type KexiScoreHistory, useKexiScoreHistoryStore } from '../scoreStores'
import { useFreshScores } from '../useFreshScores'
import { HistorySummary } from './HistorySummary'
import { LastScore } from './LastScore'
import { ScoreGraph } from './ScoreGraph'
import { SCORE_HISTORY_WIDGET } from './scoreHistoryContent'

export const KexiScoreHistoryDisplayType = {
  graph: 'graph',
  /** On the page of the device */
  summary: 'summary',
  last: 'last',
} as const
export type KexiScoreHistoryDisplayType =
  (typeof KexiScoreHistoryDisplayType)[keyof typeof KexiScoreHistoryDisplayType]

/**
 * The keys must match the display types above, since the widget picks its form by them.
 */
const forms = { graph: ScoreGraph, summary: HistorySummary, last: LastScore }

/**
 * Tells the shared hook how to load this kind of score, and for which type of device.
 */
const sevenDays = {
  deviceType: DeviceType.Glisane,
  // A function, so that the expiry is read when it is needed and not once when the module loads.
  expiry: () => useKexiScoreHistoryStore.getState().historyDataCacheExpiry,
  load(language: string) {
    // Taken at each request, so the span moves on when the app stays open past midnight. Today
    // counts as one of the seven days: on the 10th it runs from the 4th to the 10th.
    const today = dayjs()
    return getKexiScoreHistory(language, today.subtract(6, 'day').toDate(), today.toDate())
  },
  failure: 'KexiScoreHistory:: getKexiScoreHistory failed',
  widget: 'KexiScoreHistoryWidget',
}

type Props = {
  deviceColors: DeviceColors
  device?: Device
  displayType?: KexiScoreHistoryDisplayType
  /** What the host has asked for already */
  data?: KexiScoreHistory
}

/** What the facial treatments of the last seven days were worth. */
export function KexiScoreHistoryWidget({
  deviceColors,
  device,
  displayType = KexiScoreHistoryDisplayType.last,
  data,
}: Props) {
  const { fields } = usePartContent(SCORE_HISTORY_WIDGET, 'KexiScoreHistoryWidget')
  const history = useKexiScoreHistoryStore(s => s.historyData)
  // The host's data only tells the hook that it has been asked for; its content is not drawn. A
  // host must therefore put the history in the store too. Even an empty history counts as given.
  const isBusy = useFreshScores(sevenDays, device, data !== undefined)
  const Form = forms[displayType]
  return (
    <View>
      <Form device={device} deviceColors={deviceColors} history={history} texts={fields} />
      {isBusy && <BusyVeil color={deviceColors.distractor} />}
    </View>
  )
}
