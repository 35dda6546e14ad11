/*
 * Draws the coloured band that says how a session stands, with a time bar below it. The status
 * comes from outside, while the pause and the times are read from the device's live session. The
 * status decides first: the live pause matters only while the session counts as running, and the
 * times are shown only then.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { useLive } from '@qv/mobile-ui/base/useAnnounced'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { CorvessaSessionState } from '@qv/qde-engine/protocol/enumerations'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { StyleSheet, View } from 'react-native'
import { useLiveSession } from '../../devices/state/useLiveSession'
import { useDeviceColors } from '../../look/useDeviceColors'
import { TimeBar, TimeOfTotal } from '../run/views/SessionTime'
import type { SessionStatus } from './followSession'

/** How the session stands, and how long it has lasted */
export function SessionBand({ device, status }: { device: Device; status: SessionStatus }) {
  const look = useDeviceColors(device)
  // A pause has no status of its own: a paused session still has the status 'running', so the live
  // state has to tell the two apart.
  const isPaused = useLiveSession(device, 'sessionState') === CorvessaSessionState.Paused
  const running = useSharedText('sessionRunning', 'Your session is running')
  const paused = useSharedText('sessionPaused', 'Your session is paused')
  const ended = useSharedText('sessionEnded', 'Your session has ended')
  const outOfReach = useSharedText('deviceOutOfReach', 'Your device is out of reach')
  const time = {
    elapsed: useLiveSession(device, 'sessionTimeElapsed') ?? 0,
    total: useLiveSession(device, 'sessionDuration'),
  }
  // An error may pass, so 'interrupted' still reads as running and keeps its time on screen.
  const isRunning = status === 'running' || status === 'interrupted'
  const isAway = status === 'reconnecting' || status === 'outOfReach'
  // What is neither running nor away reads as ended, so 'ending', 'onCharger', 'withoutResult' and
  // 'complete' share one text.
  const state = isRunning ? (isPaused ? paused : running) : isAway ? outOfReach : ended
  return (
    <View>
      <View style={[styles.band, { backgroundColor: look.primaryA }]}>
        <View {...useLive(state)} style={styles.state}>
          <Heading style={styles.text}>{state}</Heading>
        </View>
        {isRunning && <TimeOfTotal {...time} color={colors.white} />}
      </View>
      <TimeBar {...(isRunning ? time : { elapsed: 0 })} color={look.progress} />
    </View>
  )
}

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 16,
    paddingVertical: 14,
    paddingHorizontal: 16,
  },
  state: { flexShrink: 1 },
  text: { ...textStyles.bodyMediumBold, color: colors.white },
})
