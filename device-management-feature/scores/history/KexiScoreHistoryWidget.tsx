import { gql } from '@apollo/client'
import { addAlpha } from '@qv/mobile-ui/overlay/addAlpha'
import { TurningRing } from '@qv/mobile-ui/overlay/TurningRing'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Device } from '../../devices/Device'
import type { DeviceColors } from '../../look/deviceColors'
import { partQuery, usePartContent } from '../../partContent'
import type { KexiScoreHistory } from '../scoreStores'
import { dailyScores } from './dailyScores'
import { ScoreGraph } from './ScoreGraph'
import { useScoreHistory } from './useScoreHistory'

const SCORE_HISTORY_WIDGET = partQuery<{ graph_title: string }>(gql`
  query fetchAllKexiScoreHistoryWidgetCompponents($locale: String!) {
    history: all_kexi_score_history_widget_component(locale: $locale, fallback_locale: true) {
      items {
        graph_title
      }
    }
  }
`)

type Props = {
  deviceColors: DeviceColors
  device?: Device
  /** What the host has asked for already */
  data?: KexiScoreHistory
}

/** What the facial treatments of the last seven days were worth. */
export function KexiScoreHistoryWidget({ deviceColors, device, data }: Props) {
  const { fields } = usePartContent(SCORE_HISTORY_WIDGET, 'KexiScoreHistoryWidget')
  const { history, isBusy } = useScoreHistory(device, data)
  const scores = useMemo(() => dailyScores(history), [history])
  return (
    <View>
      <ScoreGraph title={fields.graph_title} {...scores} />
      {isBusy && (
        <View style={styles.veil}>
          <TurningRing size={60} color={deviceColors.distractor} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: addAlpha(colors.white, 0.85),
  },
})
