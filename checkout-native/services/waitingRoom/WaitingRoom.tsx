import { Spinner } from '@qv/mobile-ui/base/Spinner'
import { useLive } from '@qv/mobile-ui/base/useAnnounced'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { requestTimeout } from '@qv/services/http/httpClient'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { themes } from '../../look/theme'
import { useConfigStore } from '../configuration/configStore'
import { useStringsStore } from '../strings/stringsStore'
import { giveBackPlace } from './giveBackPlace'
import { getTicket, hasToWait, type WaitingRoomTicket } from './ticket'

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
 * Holds people back while too many want to order, and says how long. On the way out it gives their
 * place back. Who cannot get a ticket is let in.
 */
export function WaitingRoom({ inWaitingRoom, direction }: Props) {
  const configuration = useConfigStore(s => s.waitingRoom)
  const { waitingRoomUrl: url, queueName: queue } = configuration ?? {}
  const isKnown = configuration !== null
  const [ticket, setTicket] = useState<WaitingRoomTicket>()
  const isIn = useRef(false)

  const show = useEffectEvent((now?: WaitingRoomTicket) => {
    const isWaiting = hasToWait(now)
    isIn.current = !isWaiting
    setTicket(now)
    inWaitingRoom(isWaiting)
    return isWaiting
  })

  useEffect(() => {
    if (direction === 'exiting') giveBackPlace()
  }, [direction])

  useEffect(() => {
    // Whoever was let in once is not sent back into the queue.
    if (direction === 'exiting' || isIn.current) return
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
  }, [direction, isKnown, url, queue])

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
