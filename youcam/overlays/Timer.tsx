/*
 * Shows a number that falls by one each second and calls back when it reaches 0. Every draw with a
 * new number sets one timeout for the next, so from 3 it shows 3, 2, 1 and 0 and calls after about
 * three seconds.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { useAnnounced } from '@qv/mobile-ui/base/useAnnounced'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import type { CameraContent } from '../cameraContent'
import { onPicture } from './onPicture'

type Props = { seconds: number; onCountdown: () => void; content: CameraContent }

/** Counts down to 0. */
export function Timer({ seconds, onCountdown, content }: Props) {
  const [left, setLeft] = useState(seconds)
  // Lets the end call the newest callback without making the effect depend on it, which would
  // restart the running second.
  const end = useEffectEvent(onCountdown)
  useEffect(() => {
    if (left === 0) return end()
    const timer = setTimeout(() => setLeft(left - 1), 1000)
    // Leaving early drops the pending second, and the callback with it.
    return () => clearTimeout(timer)
  }, [left])
  // The caption is said with the first number alone, then '2' and '1'; 0 becomes an empty text.
  useAnnounced(left === seconds ? `${content.take_photo_in ?? ''} ${left}` : String(left || ''), {
    atOnce: true,
  })
  return (
    <>
      <ContentText style={styles.caption}>{content.take_photo_in}</ContentText>
      <Text style={styles.number}>{left}</Text>
    </>
  )
}

const styles = StyleSheet.create({
  caption: {
    ...onPicture,
    fontFamily: fontFamily.semiBold,
    fontSize: 25,
    lineHeight: 32,
    textAlign: 'center',
  },
  number: {
    ...onPicture,
    fontFamily: fontFamily.bold,
    fontSize: 60,
    lineHeight: 72,
    textAlign: 'center',
  },
})
