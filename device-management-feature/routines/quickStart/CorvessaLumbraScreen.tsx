import { accessibility } from '@pelto/services/accessibility'
import { useSharedText } from '@pelto/services/cms/useSharedText'
import { pictureSource } from '@pelto/services/content/picture'
import { useContent } from '@pelto/services/content/useContent'
import { createCorvessaSessionLogFromBLESessionLog } from '@qv/achievements-feature/records/routineLogData'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { CloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { OverlayStyle } from '@qv/mobile-ui/overlay/overlayStore'
import { showOverlay } from '@qv/mobile-ui/overlay/showOverlay'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { keepAwake } from '@qv/platform/keepAwake'
import { CorvessaSessionState } from '@qv/qde-engine/protocol/enumerations'
import { useActiveSessionsStateStore } from '@qv/qde-engine/stores/activeSessionsStore'
import { ConnectionState, useConnectionsStateStore } from '@qv/qde-engine/stores/connectionsStore'
import { useVanticStateStore } from '@qv/qde-engine/stores/vanticStore'
import { useFocusEffect } from '@react-navigation/native'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { Image } from 'expo-image'
import { useCallback, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useStore } from 'zustand'
import type { Device } from '../../devices/Device'
import { useLiveSession } from '../../devices/state/useLiveSession'
import { useDeviceColors } from '../../look/useDeviceColors'
import { closeStack, whenInFront } from '../../navigation/closeStack'
import { PageFoot } from '../../page/PageFoot'
import { EMPTY_VANTIC_METRICS_DATA } from '../../results/resultRoutes'
import { ReconnectDeviceDistractor } from '../../run/ReconnectDeviceDistractor'
import { ScorePanel } from '../../run/ScorePanel'
import { LiveInsights } from '../insights/LiveInsights'
import { hasInsights } from '../run/hasInsights'
import { expireBodyResults } from '../run/openRoutineRun'
import { addMetrics, withComfortEvents } from '../run/routineLog'
import { TimeBar, TimeOfTotal } from '../run/views/SessionTime'
import type { QuickStartRoutes } from './CorvessaLumbraNavigator'
import { followSession } from './followSession'
import { QUICK_START } from './quickStartPage'
import { useSessionResult } from './useSessionResult'

function readSession({ serialNumber }: Device) {
  const connection = useConnectionsStateStore.getState().getDeviceConnection(serialNumber)
  const id = connection?.device.id ?? ''
  return {
    session: useActiveSessionsStateStore.getState().sessionStates.get(id),
    live: useVanticStateStore.getState().vanticDataMap.get(id),
    isConnected: connection?.connectionState === ConnectionState.ConnectedAsRwmGattClient,
  }
}

/** A session that was started on the device, with the phone as its display. */
export function CorvessaLumbraScreen({
  navigation,
  route,
}: NativeStackScreenProps<QuickStartRoutes, 'CORVESSA_LUMBRA'>) {
  const { device } = route.params
  const look = useDeviceColors(device)
  const texts = useContent(QUICK_START, 'CorvessaLumbraScreen').page ?? {}
  const title = useSharedText('quickStart', 'Quick start')
  const libraryText = useSharedText('chooseRoutine', 'Choose a routine')
  const leave = () => closeStack(navigation)

  const { fetchResult, isScoring } = useSessionResult(device, (sessionLog, result) => {
    const { live } = readSession(device)
    const metrics = live ? addMetrics(undefined, live) : EMPTY_VANTIC_METRICS_DATA
    const params = {
      device,
      sessionLog,
      vanticMetricsData: withComfortEvents(metrics, [sessionLog]),
      kexiScoreQueryFailed: result.kexiScoreQueryFailed,
    }
    if (result.award) navigation.replace('EARNED_AWARD', { award: result.award, ...params })
    else navigation.replace('CORVESSA_LUMBRA_SESSION_COMPLETE', params)
  })
  const [session] = useState(() =>
    followSession({
      read: () => readSession(device),
      finish(log) {
        expireBodyResults()
        void fetchResult(createCorvessaSessionLogFromBLESessionLog(log))
      },
      leave: () => whenInFront(navigation, leave),
    }),
  )
  useEffect(() => {
    const listeners = [
      useConnectionsStateStore.subscribe(session.update),
      useActiveSessionsStateStore.subscribe(session.update),
    ]
    return () => {
      for (const stop of listeners) stop()
      session.dispose()
    }
  }, [session])

  const isReconnecting = useStore(session.view, s => s.isReconnecting)
  useEffect(() => {
    if (isReconnecting)
      return showOverlay(() => (
        <ReconnectDeviceDistractor deviceColors={look} onExpired={session.giveUpWaiting} />
      ))
  }, [isReconnecting, session, look])
  useEffect(() => {
    if (isScoring)
      return showOverlay(
        () => (
          <ScorePanel
            title={texts.kexi_score_distractor_title}
            subtitle={texts.kexi_score_distractor_subtitle}
            pictureUrl={pictureSource(texts.kexi_score_distractor_imageConnection)?.uri}
          />
        ),
        OverlayStyle.Transparent,
      )
  }, [isScoring, texts])
  useFocusEffect(
    useCallback(() => {
      const awake = keepAwake()
      return () => awake.remove()
    }, []),
  )

  return (
    <SafeArea edges={['top']} style={styles.page} {...accessibility('corvessa-lumbra')}>
      <PeltoHeader title={title} left={<CloseButton pressHandler={leave} />} />
      <SessionBand device={device} />
      <View style={[styles.body, { backgroundColor: look.background }]}>
        {hasInsights() ? (
          <LiveInsights device={device} />
        ) : (
          <Image
            source={pictureSource(texts.prepping_device_imageConnection)}
            contentFit="contain"
            style={styles.picture}
          />
        )}
      </View>
      <SafeArea edges={['bottom']} style={styles.foot}>
        <PageFoot>
          <QVButton
            block
            variant="outlined"
            btnText={libraryText}
            btnAccessibilityLabel="corvessa-lumbra-library-btn"
            onPress={() =>
              navigation.push('CORVESSA_ROUTINE_MANAGEMENT', { device, fromLumbra: true })
            }
          />
        </PageFoot>
      </SafeArea>
    </SafeArea>
  )
}

/** How the session stands, and how long it has lasted */
function SessionBand({ device }: { device: Device }) {
  const look = useDeviceColors(device)
  const isPaused = useLiveSession(device, 'sessionState') === CorvessaSessionState.Paused
  const running = useSharedText('sessionRunning', 'Your session is running')
  const paused = useSharedText('sessionPaused', 'Your session is paused')
  const time = {
    elapsed: useLiveSession(device, 'sessionTimeElapsed') ?? 0,
    total: useLiveSession(device, 'sessionDuration') ?? 0,
  }
  return (
    <View>
      <View style={[styles.band, { backgroundColor: look.primaryA }]}>
        <Heading style={styles.state}>{isPaused ? paused : running}</Heading>
        <TimeOfTotal {...time} color={colors.white} />
      </View>
      <TimeBar {...time} color={look.progress} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  band: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 16,
    paddingVertical: 14,
    paddingHorizontal: 16,
  },
  state: { ...textStyles.bodyMediumBold, color: colors.white },
  body: { flex: 1 },
  picture: { flex: 1, margin: 24 },
  foot: { backgroundColor: colors.white },
})
