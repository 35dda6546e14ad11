/*
 * Covers the time in which a device may come back, and calls `onExpired` when that time is up. An
 * obstacle to Bluetooth decides which of two views is mounted: an alert whose cancel button calls
 * `onExpired`, or a countdown that calls it by itself. Inside the countdown, one interval drives
 * the figure and the ring while a separate timeout decides the end, so the display has no say in
 * when it expires.
 */
import type { DeviceColors } from '@qv/device-records/palette/deviceColors'
import { partQuery, usePartContent } from '@qv/device-records/partContent'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { from, text } from '@qv/services/content/fields'
import { withDefaults } from '@qv/services/content/withDefaults'
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { BluetoothOffAlert } from '../alerts/BluetoothOffAlert'
import { useBluetoothObstacle } from '../bluetooth/bluetoothObstacle'
import { CircularProgress } from '../widgets/CircularProgress'

export const RECONNECT_DISTRACTOR = partQuery('fetchAllReconnectDeviceDistractorComponent', {
  panel: from('all_reconnect_device_distractor_component', { title: text, instructions: text }),
})

const defaults = { title: 'Connection lost' }
const size = 70
/** Between the last second and the end, so that the 0 is seen */
const graceMs = 250

/**
 * Keeps the countdown within 3 to 5 seconds: 2 becomes 3, 4 stays 4 and 10 becomes 5. Both a
 * missing value and 0 give 5.
 */
const secondsOf = (maxDuration: number | undefined) =>
  maxDuration ? Math.max(3, Math.min(maxDuration, 5)) : 5

type Props = {
  deviceColors: DeviceColors
  /** Seconds that there still are; the countdown takes 3 to 5. */
  maxDuration?: number
  onExpired?: () => void
}

/**
 * Counts down while a device has lost its connection in the middle of its work. While the phone's
 * Bluetooth is the cause, an alert says so instead, without a time limit.
 */
export function ReconnectDeviceDistractor(props: Props) {
  // Switching views unmounts the countdown, so once the obstacle is gone it starts again from its
  // full length instead of going on where it was.
  const obstacle = useBluetoothObstacle()
  return obstacle ? (
    <BluetoothOffAlert obstacle={obstacle} onCancelPress={() => props.onExpired?.()} />
  ) : (
    <Countdown {...props} />
  )
}

function Countdown({ deviceColors, maxDuration, onExpired }: Props) {
  const { fields, isLoading } = usePartContent(RECONNECT_DISTRACTOR, 'ReconnectDeviceDistractor')
  // Defaults are held back while loading, so that the fallback title does not flash up before the
  // real one.
  const texts = isLoading ? fields : withDefaults(fields, defaults)
  // Fixed at mount: a later change of `maxDuration` neither restarts nor shortens a countdown
  // under way.
  const [seconds] = useState(() => secondsOf(maxDuration))
  const [rest, setRest] = useState(seconds)
  // Holds the callback of the latest render, so the timeout calls the current one without
  // `onExpired` becoming a dependency that would restart the timers.
  const expire = useRef(onExpired)
  expire.current = onExpired

  useEffect(() => {
    const start = Date.now()
    // Works from the time elapsed and not from a count of ticks, so late ticks do not add up to a
    // drift. With 5 seconds, after 1.2 s the rest is 3.8, shown as 4.
    const clock = setInterval(
      () => setRest(Math.max(Math.ceil(seconds - (Date.now() - start) / 1000), 0)),
      100,
    )
    const end = setTimeout(() => expire.current?.(), seconds * 1000 + graceMs)
    return () => {
      clearInterval(clock)
      clearTimeout(end)
    }
  }, [seconds])

  // The ring fills as the figure falls: with 4 of 5 seconds left it stands at 20 percent, and at 0
  // it is full.
  return (
    <View style={styles.panel} {...accessibility('reconnect-device')}>
      <Heading style={styles.title}>{texts.title}</Heading>
      <ContentText style={styles.instructions}>{texts.instructions}</ContentText>
      <View style={styles.disc} role="timer" aria-label={String(rest)}>
        <CircularProgress
          size={size}
          strokeWidth={5}
          backgroundColor={colors.white}
          progressColor={deviceColors.progress}
          blockingSize={0}
          rotation={90}
          progressPercent={100 - (100 * rest) / seconds}
        />
        <Text style={[styles.count, { color: deviceColors.primaryA }]}>{rest}</Text>
      </View>
    </View>
  )
}

const centred = { color: colors.primaryBlack, textAlign: 'center' } as const

/**
 * `count` is taken out of the layout so that it lies over the ring, and the disc's centring puts
 * it in the middle.
 */
const styles = StyleSheet.create({
  panel: { alignItems: 'center', gap: 16, padding: 30 },
  title: { ...textStyles.bodyXLargeBold, ...centred },
  instructions: { ...textStyles.bodyMedium, ...centred },
  disc: {
    width: size,
    height: size,
    borderRadius: size / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.neutral20,
  },
  count: {
    ...textStyles.bodyLargeBold,
    position: 'absolute',
    fontSize: 30,
    lineHeight: 36,
  },
})
