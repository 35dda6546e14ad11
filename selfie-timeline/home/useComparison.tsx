/*
 * Runs the five-second wait between asking for a comparison and the opening of the compare stack.
 * The returned function raises one flag; the effect on that flag puts up the box and starts the
 * timer, and its cleanup takes both away. Cancelling, leaving the screen and the end of the timer
 * all lower the same flag, so the box closes by one path.
 */
import { useIsScreenInView } from '@qv/mobile-ui/navigation'
import { addAlpha } from '@qv/mobile-ui/overlay/addAlpha'
import { useBackKeyCloses, useCoversApp } from '@qv/mobile-ui/overlay/dialog'
import { OverlayStyle } from '@qv/mobile-ui/overlay/overlayStore'
import { showOverlay } from '@qv/mobile-ui/overlay/showOverlay'
import { useInHand } from '@qv/services/inHand'
import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native'
import { type ComponentProps, useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Color } from '../selfies/Color'
import { SelfiePhotoAnalyzeOverlay } from './SelfiePhotoAnalyzeOverlay'

type Texts = ComponentProps<typeof SelfiePhotoAnalyzeOverlay>

/** How long two selfies are got ready */
const analysisMs = 5000

/** The way to the comparison. Who leaves the page on the way has given it up. */
export function useComparison(texts: Texts) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  const isInView = useIsScreenInView()
  const [isOnTheWay, setIsOnTheWay] = useState(false)
  // Set while rendering, so React renders again at once with the flag down. The wait is dropped,
  // not paused: coming back to the screen does not resume it.
  if (isOnTheWay && !isInView) setIsOnTheWay(false)
  useInHand(isOnTheWay)

  const showBox = useEffectEvent(() =>
    showOverlay(
      () => <AnalyzeBox {...texts} onCancel={() => setIsOnTheWay(false)} />,
      OverlayStyle.Transparent,
    ),
  )
  // The box is opened through an effect event, so new texts on a later render neither restart the
  // timer nor reopen the box.
  useEffect(() => {
    if (!isOnTheWay) return
    const close = showBox()
    const timer = setTimeout(() => {
      setIsOnTheWay(false)
      navigation.navigate('SELFIE_TIMELINE_COMPARE_STACK')
    }, analysisMs)
    return () => {
      clearTimeout(timer)
      close()
    }
  }, [isOnTheWay, navigation])
  return () => setIsOnTheWay(true)
}

function AnalyzeBox({ onCancel, ...texts }: Texts & { onCancel: () => void }) {
  useCoversApp()
  useBackKeyCloses(onCancel)
  return (
    <View style={styles.box}>
      <SelfiePhotoAnalyzeOverlay {...texts} />
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    alignSelf: 'center',
    width: 260,
    height: 260,
    boxShadow: `0 4px 24px ${addAlpha(Color.PRIMARY_BLACK, 0.3)}`,
  },
})
