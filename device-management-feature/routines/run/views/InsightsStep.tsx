import { addAlpha } from '@qv/mobile-ui/overlay/addAlpha'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { DeviceSubType } from '@qv/qde-engine/protocol/enumerations'
import {
  EMPTY_VANTIC_DATA,
  SerumMeterState,
  useVanticStateStore,
} from '@qv/qde-engine/stores/vanticStore'
import { StyleSheet, Text, View } from 'react-native'
import { useLiveDevice } from '../../../devices/state/useLiveDevice'
import { useLiveSession } from '../../../devices/state/useLiveSession'
import { CorvessaRoutineType } from '../../CorvessaRoutineType'
import { VanticInsightsView } from '../../insights/VanticInsightsView'
import { useRoutineRunPage, useRunSteps } from '../RoutineRunContext'
import { PausedView } from './PausedView'
import { MuteButton, SkipButton } from './RunButtons'
import { SessionProgress, SessionTime } from './SessionTime'

/** The live data of the step in place of its picture; a pause lies over them. */
export function InsightsStep({ isPaused }: { isPaused: boolean }) {
  const { device, routine, look } = useRoutineRunPage()
  const { currentStep } = useRunSteps()
  const id = useLiveDevice(device, 'id') ?? ''
  const live = useVanticStateStore(s => s.vanticDataMap.get(id)) ?? EMPTY_VANTIC_DATA
  const ccEventCount = useLiveSession(device, 'ccEventCount') ?? 0
  const isTandrel = useLiveDevice(device, 'subType') === DeviceSubType.Tandrel
  // A routine that restores works without serum, but for some areas.
  const isMeasured =
    routine.type !== CorvessaRoutineType.restore || currentStep?.area.forceProductMeter
  return (
    <View style={[styles.page, { backgroundColor: look.vanticInsightsBackground }]}>
      <View style={styles.page}>
        <VanticInsightsView
          isTandrel={isTandrel}
          deviceColors={look}
          ccEventCount={ccEventCount}
          liveRenderData={live}
          serumMeterState={isMeasured ? live.serumMeterState : SerumMeterState.Disabled}
        />
      </View>
      <View style={[styles.controls, { backgroundColor: look.vanticControlsBackground }]}>
        <MuteButton color={look.vanticInsightsText} />
        <SkipButton color={look.vanticInsightsText} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={[styles.area, { color: look.vanticInsightsText }]}>
            {currentStep?.area.name}
          </Text>
          <SessionTime color={look.vanticInsightsText} />
        </View>
      </View>
      <SessionProgress color={colors.accentB50} />
      {isPaused && (
        <View style={StyleSheet.absoluteFill}>
          <PausedView color={addAlpha(colors.neutral30, 0.9)} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  controls: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingVertical: 12,
    paddingHorizontal: 20,
  },
  texts: { flex: 1, alignItems: 'flex-end' },
  area: textStyles.bodyMediumBold,
})
