import { Spinner } from '@qv/mobile-ui/base/Spinner'
import { useLive } from '@qv/mobile-ui/base/useAnnounced'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { requestTimeout } from '@qv/services/http/httpClient'
import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { themes } from '../../look/theme'
import { useConfigStore } from '../configuration/configStore'
import { useStringsStore } from '../strings/stringsStore'
import { giveBackPlace } from './giveBackPlace'
import { getTicket, hasToWait, useGivenBack, type WaitingRoomTicket } from './ticket'

export const WaitingRoomDirection = { ENTERING: 'entering', EXITING: 'exiting' } as const
export type WaitingRoomDirection = (typeof WaitingRoomDirection)[keyof typeof WaitingRoomDirection]

/** Between two questions, unless the ticket says otherwise, in milliseconds */
const usualPeriod = 15_000

type Props = {
  /** Hears whether the person has to wait, each time that this is known anew. */
  inWaitingRoom: (isWaiting: boolean) => void
  direction: WaitingRoomDirection
}

/**
 * Another number once the person is back in view and the place was given back meanwhile, since an order
 * that was under way is known to stand
 */
function usePlace(): number {
  const isInView = useIsFocused()
  const { count } = useGivenBack()
  const [place, setPlace] = useState(count)
  if (isInView && place !== count) setPlace(count)
  return place
}

/**
 * Holds people back while too many want to order, and says how long. On the way out it gives their
 * place back. Who cannot get a ticket is let in.
 */
export function WaitingRoom({ inWaitingRoom, direction }: Props) {
  const configuration = useConfigStore(s => s.waitingRoom)
  const { waitingRoomUrl: url, queueName: queue } = configuration ?? {}
  const isKnown = configuration !== null
  const [ticket, setTicket] = useState<WaitingRoomTicket>()
  const place = usePlace()
  /** The place with which the person was let in */
  const letIn = useRef<number>(undefined)

  const show = useEffectEvent((now?: WaitingRoomTicket) => {
    const isWaiting = hasToWait(now)
    letIn.current = isWaiting ? undefined : place
    setTicket(now)
    inWaitingRoom(isWaiting)
    return isWaiting
  })

  useEffect(() => {
    if (direction === 'exiting') giveBackPlace()
  }, [direction])

  useEffect(() => {
    // Whoever was let in is not sent back into the queue before their order is placed.
    if (direction === 'exiting' || letIn.current === place) return
    let timer: ReturnType<typeof setTimeout> | undefined
    let isOpen = true
    async function ask(address: string, name: string) {
      const now = await getTicket(address, name)
      if (!isOpen || !show(now)) return
      const period = now?.pollingPeriod || usualPeriod
      timer = setTimeout(ask, period, address, now?.queueName ?? name)
    }
    if (url && queue) void ask(url, queue)
    else if (isKnown) show()
    else timer = setTimeout(show, requestTimeout)
    return () => {
      isOpen = false
      clearTimeout(timer)
    }
  }, [direction, isKnown, url, queue, place])

  const isWaiting = hasToWait(ticket)
  const text = useStringsStore(s => s.waitingRoom.wrTime)?.replace('{waitTime}', () =>
    String(ticket?.waitTime ?? ''),
  )
  const live = useLive(isWaiting ? text : undefined)
  if (!isWaiting) return null
  return (
    <View style={styles.room} {...live} {...accessibility('waiting-room')}>
      {text ? (
        <Text style={styles.text} {...accessibility('waiting-room-text')}>
          {text}
        </Text>
      ) : (
        <Spinner size="xl" />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  room: { alignItems: 'center', padding: 32 },
  text: {
    fontFamily: fontFamily.regular,
    fontSize: themes.fontSize.lg,
    lineHeight: 24,
    textAlign: 'center',
    color: themes.colors.darkPrimary,
  },
})
