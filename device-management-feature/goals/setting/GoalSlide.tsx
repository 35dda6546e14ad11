/*
 * Frames one editing step of the goal flow: a gradient in the device's colors, a header with the
 * way back, the step's own content and a foot with the button on. The content edits the draft in
 * the edit store, and the frame watches that same draft to open or lock the button. Moving between
 * steps is left to the parent's callbacks.
 */
import type { DeviceColors } from '@qv/device-records/palette/deviceColors'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { useBackKey } from '@qv/mobile-ui/useBackKey'
import { accessibility } from '@qv/services/accessibility'
import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useCorvessaEditGoalStore } from '../goalStores'
import { isSlideDone } from './SetGoalsSlide'

type Props = {
  /** Its place */
  slide: number
  /**
   * The slides are mounted together, so each has to be told whether it is the one on show.
   */
  isInView: boolean
  title?: string
  deviceColors: DeviceColors
  nextText?: string
  dots: ReactNode
  onBack: () => void
  onNext: () => void
  children: ReactNode
}

/** One step in setting the goal, with the ways back and on. */
export function GoalSlide({
  slide,
  isInView,
  title,
  deviceColors,
  nextText,
  dots,
  onBack,
  onNext,
  children,
}: Props) {
  // Only the slide in view answers the back key. Otherwise one press would call `onBack` of
  // several slides.
  useBackKey(onBack, isInView)
  // Follows the draft, not the saved goal. Without a draft, the steps for wishes and minutes are
  // locked, while the one for days is open, as any number will do there.
  const isDone = useCorvessaEditGoalStore(s => isSlideDone(slide, s.goal))
  return (
    <LinearGradient
      colors={[deviceColors.gradientLight, deviceColors.gradientDark]}
      style={styles.page}
    >
      <SafeArea
        edges={['top', 'bottom']}
        style={styles.page}
        {...accessibility(`corvessa-set-goals-${slide}`)}
      >
        <PeltoHeader
          title={title}
          backgroundColor="transparent"
          left={<BackArrow pressHandler={onBack} />}
        />
        <View style={styles.body}>{children}</View>
        <View style={styles.foot}>
          <QVButton
            block
            btnText={nextText}
            btnAccessibilityLabel={`corvessa-set-goals-next-${slide}`}
            disabled={!isDone}
            onPress={onNext}
          />
          {dots}
        </View>
      </SafeArea>
    </LinearGradient>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  body: { flex: 1, paddingHorizontal: 16 },
  foot: { gap: 16, padding: 16 },
})
