/*
 * Shows a session that was started on the device and, when it ends, makes way for its result. The
 * connection and session stores drive a follower, whose status decides what the page draws and
 * which panel lies over it. Once the follower reports the end, the page gathers the metrics, asks
 * for award and score, and replaces itself with the award or the result. Each of these steps waits
 * until the page is in front, because the library can be opened over it at any time.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { expireResults } from '@qv/device-records/runs/runResults'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { CloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { OverlayStyle } from '@qv/mobile-ui/overlay/overlayStore'
import { showOverlay } from '@qv/mobile-ui/overlay/showOverlay'
import { PageFoot } from '@qv/mobile-ui/page/PageFoot'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { keepAwake } from '@qv/platform/keepAwake'
import { DeviceType, WakeStatus } from '@qv/qde-engine/protocol/enumerations'
import { useActiveSessionsStateStore } from '@qv/qde-engine/stores/activeSessionsStore'
import { ConnectionState, useConnectionsStateStore } from '@qv/qde-engine/stores/connectionsStore'
import { useVanticStateStore } from '@qv/qde-engine/stores/vanticStore'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { pictureSource } from '@qv/services/content/picture'
import { useContent } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'
import { useFocusEffect, useIsFocused } from '@react-navigation/native'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { Image } from 'expo-image'
import { useCallback, useEffect, useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useStore } from 'zustand'
import { useDeviceColors } from '../../look/useDeviceColors'
import { closeStack, whenInFront } from '../../navigation/closeStack'
import { preloadResult } from '../../results/preloadResult'
import { EMPTY_VANTIC_METRICS_DATA } from '../../results/resultRoutes'
import { ReconnectDeviceDistractor } from '../../run/ReconnectDeviceDistractor'
import { ScorePanel } from '../../run/ScorePanel'
import { useKeptRun } from '../../run/useKeptRun'
import { LiveInsights } from '../insights/LiveInsights'
import { hasInsights } from '../run/hasInsights'
import { addMetrics, withComfortEvents } from '../run/routineLog'
import type { QuickStartRoutes } from './CorvessaLumbraNavigator'
import { followSession, type SessionStatus } from './followSession'
import { isWithoutResult, NoResult } from './NoResult'
import { QUICK_START, quickStartDefaults } from './quickStartPage'
import { SessionBand } from './SessionBand'
import { type SessionResult, useSessionResult } from './useSessionResult'

/**
 * Sessions and live data are stored under the id of the device, which is found through the
 * connection for its serial number. The stores are read directly and not through hooks, so the
 * follower can call this outside of rendering.
 */
function readSession({ serialNumber }: Device) {
  const connection = useConnectionsStateStore.getState().getDeviceConnection(serialNumber)
  const id = connection?.device.id ?? ''
  return {
    session: useActiveSessionsStateStore.getState().sessionStates.get(id),
    live: useVanticStateStore.getState().vanticDataMap.get(id),
    isConnected: connection?.connectionState === ConnectionState.ConnectedAsRwmGattClient,
    isOnCharger: connection?.device.wakeStatus === WakeStatus.ChargerConnected,
  }
}

/**
 * Boils the status down to the three states passed to `useKeptRun`. What is neither complete nor
 * without a result counts as still at work.
 */
function stateOf(status: SessionStatus) {
  if (status === 'complete') return 'over'
  return isWithoutResult(status) ? 'none' : 'atWork'
}

/** A session that was started on the device, with the phone as its display. */
export function CorvessaLumbraScreen({
  navigation,
  route,
}: NativeStackScreenProps<QuickStartRoutes, 'CORVESSA_LUMBRA'>) {
  const { device } = route.params
  const look = useDeviceColors(device)
  const { page } = useContent(QUICK_START, 'CorvessaLumbraScreen')
  // Keeps the same object while the content is unchanged. The effect that shows the score panel
  // depends on it, and would otherwise take the panel down and put it up again at each drawing.
  const texts = useMemo(() => withDefaults(page ?? {}, quickStartDefaults), [page])
  const title = useSharedText('quickStart', 'Quick start')
  const libraryText = useSharedText('chooseRoutine', 'Choose a routine')
  const closeText = useSharedText('close', 'Close')
  const isInFront = useIsFocused()
  const leave = () => closeStack(navigation)

  const { fetchResult, question } = useSessionResult(device)
  // The initializer makes one follower for as long as the page is mounted. Its callbacks keep the
  // device, navigation and `fetchResult` of the first drawing.
  const [session] = useState(() =>
    followSession({
      // Focus is asked of the navigation at each reading, since `isInFront` from the first drawing
      // would never change in here.
      read: () => ({ ...readSession(device), isInFront: navigation.isFocused() }),
      finish(sessionLog, live) {
        expireResults(DeviceType.Corvessa)
        // The totals start from nothing, as this is a single session. Without live data the empty
        // metrics are used, and the comfort events of the session log are added either way.
        const vanticMetricsData = withComfortEvents(
          live ? addMetrics(undefined, live) : EMPTY_VANTIC_METRICS_DATA,
          [sessionLog],
        )
        // `replace` would replace the page in front, so it waits until that is this one.
        const replace = ({ award, kexiScoreQueryFailed }: SessionResult) =>
          whenInFront(navigation, () => {
            // The award page is given the same parameters as the result, so that it can lead on to
            // it.
            const params = { device, sessionLog, vanticMetricsData, kexiScoreQueryFailed }
            if (award) navigation.replace('EARNED_AWARD', { award, ...params })
            else navigation.replace('CORVESSA_LUMBRA_SESSION_COMPLETE', params)
          })
        // There are two waits: one before asking, and one in `replace` before moving on, because
        // another page may have come to the front while the answers were on their way.
        whenInFront(navigation, () => void fetchResult(sessionLog, replace))
      },
    }),
  )
  // A change in either store makes the follower read everything again. Live metrics have no
  // subscription here and are simply read along with the rest.
  useEffect(() => {
    const listeners = [
      useConnectionsStateStore.subscribe(session.update),
      useActiveSessionsStateStore.subscribe(session.update),
    ]
    // The listeners stop first, so that no change in a store reaches a follower that has been
    // disposed of.
    return () => {
      for (const stop of listeners) stop()
      session.dispose()
    }
  }, [session])

  useEffect(preloadResult.session, [])

  const status = useStore(session.view, s => s.status)
  useKeptRun(device, stateOf(status))
  // The reconnect panel is tied to both conditions. It goes when the connection is back and also
  // when another page comes to the front, since the effect returns what `showOverlay` gives it as
  // its cleanup.
  const isWaiting = isInFront && status === 'reconnecting'
  useEffect(() => {
    if (isWaiting)
      return showOverlay(() => (
        <ReconnectDeviceDistractor deviceColors={look} onExpired={session.giveUpWaiting} />
      ))
  }, [isWaiting, session, look])
  // Under another page the panel is hidden, but the question stays. On return the panel comes back
  // if the answer is still awaited.
  const shown = isInFront ? question : undefined
  useEffect(() => {
    if (shown)
      return showOverlay(
        () =>
          shown.isForScore ? (
            <ScorePanel
              title={texts.kexi_score_distractor_title}
              subtitle={texts.kexi_score_distractor_subtitle}
              pictureUrl={pictureSource(texts.kexi_score_distractor_imageConnection)?.uri}
              onSkip={shown.skip}
            />
          ) : (
            <ScorePanel
              isWhole
              title={texts.award_distractor_title}
              pictureUrl={pictureSource(texts.award_distractor_imageConnection)?.uri}
              onSkip={shown.skip}
            />
          ),
        OverlayStyle.Transparent,
      )
  }, [shown, texts])
  // The callback is memoized because `useFocusEffect` runs again whenever it is given a new one,
  // which would be at each drawing.
  useFocusEffect(
    useCallback(() => {
      // The session may have ended while the page was loading, or under another one.
      session.update()
      // The phone is kept awake only while this page is in front: the cleanup runs when it loses
      // focus as well as when it is closed.
      const awake = keepAwake()
      return () => awake.remove()
    }, [session]),
  )

  // The body is left empty once the session is complete, as the page is about to be replaced, and
  // the buttons go too. A session without a result gets an extra button to close the page, while
  // the way to the library stays open in both other cases.
  return (
    <SafeArea edges={['top']} style={styles.page} {...accessibility('corvessa-lumbra')}>
      <PeltoHeader title={title} left={<CloseButton pressHandler={leave} />} />
      <SessionBand device={device} status={status} />
      <View style={[styles.body, { backgroundColor: look.background }]}>
        {isWithoutResult(status) ? (
          <NoResult status={status} />
        ) : status === 'complete' ? null : hasInsights() ? (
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
        {status !== 'complete' && (
          <PageFoot>
            {isWithoutResult(status) && (
              <QVButton
                block
                btnText={closeText}
                btnAccessibilityLabel="corvessa-lumbra-close-btn"
                onPress={leave}
              />
            )}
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
        )}
      </SafeArea>
    </SafeArea>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  body: { flex: 1 },
  picture: { flex: 1, margin: 24 },
  foot: { backgroundColor: colors.white },
})
