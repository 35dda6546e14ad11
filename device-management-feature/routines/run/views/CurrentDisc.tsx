/*
 * Draws the live current as a stack of three centred layers: a background picture that swells on a
 * comfort event, a coloured disc whose size follows the current, and a white circle with the
 * polarity sign. The measurements come from the device's live data, while the comfort event comes
 * from the run's store. Missing measurements fall back to zero or false, which gives the smallest
 * disc and the negative sign.
 */
import { addAlpha } from '@qv/mobile-ui/overlay/addAlpha'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { type Motion, MovingView } from '@qv/platform/motion'
import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'
import { useStore } from 'zustand'
import { useLiveData } from '../../../devices/state/useLiveSession'
import { useRoutineRunPage } from '../RoutineRunContext'

const sizes = { large: 160, small: 80, sign: 50 }
/** Microamperes between which the disc grows */
const range = { from: 200, to: 600 }

const growing: Motion = {
  from: { transform: 'scale(0.55)' } as object,
  to: { transform: 'scale(1)' } as object,
  ms: 2000,
}

/** How much current reaches the skin, its direction, and when the device makes it gentler. */
export function CurrentDisc() {
  const { run, device, look, texts } = useRoutineRunPage()
  // Serves both as a switch and as a key: at 0 there is no motion and no extra picture, and each
  // new value above 0 remounts the moving layer, which replays the growth.
  const comfortEvent = useStore(run.view, s => s.comfortEvent)
  const current = useLiveData(device, 'averageMicroCurrent') ?? 0
  const isPositive = useLiveData(device, 'positiveCurrent') ?? false
  const isLow = useLiveData(device, 'lowSerumDetected') ?? false
  // Clamping keeps the disc within its frame. For example, 400 gives a growth of (400 - 200) / 400
  // = 0.5 and a size of 80 + 80 * 0.5 = 120; 150 is held at 200 and gives 80, and 900 is held at
  // 600 and gives 160. At 80 the disc is just as large as the white circle above it, so no colour
  // shows around the circle.
  const held = Math.min(Math.max(current, range.from), range.to)
  const growth = (held - range.from) / (range.to - range.from)
  const size = sizes.small + (sizes.large - sizes.small) * growth
  const sign = isPositive
    ? texts.positivePolarityImageConnection
    : texts.negativePolarityImageConnection
  return (
    <View style={styles.stack} aria-hidden>
      <MovingView
        // A new event begins the motion again.
        key={comfortEvent}
        motions={comfortEvent > 0 ? [growing] : []}
        style={styles.layer}
      >
        <Image source={texts.animationBackgroundImageUrl} style={styles.large} />
      </MovingView>
      <View
        style={{
          width: size,
          height: size,
          borderRadius: size / 2,
          backgroundColor: addAlpha(isLow ? colors.warningMain : look.uAIndicator, 0.7),
        }}
      />
      <View style={[styles.layer, styles.small]}>
        <Image source={sign} contentFit="contain" style={styles.sign} />
        {comfortEvent > 0 && (
          <Image source={texts.ccActiveImageConnection} style={StyleSheet.absoluteFill} />
        )}
      </View>
    </View>
  )
}

/**
 * The stack keeps the largest size at all times, so the layout around it does not shift as the
 * disc grows. The absolute layers have no offsets and are centred by the stack's own alignment.
 */
const styles = StyleSheet.create({
  stack: {
    width: sizes.large,
    height: sizes.large,
    alignItems: 'center',
    justifyContent: 'center',
  },
  layer: { position: 'absolute' },
  large: { width: sizes.large, height: sizes.large },
  small: {
    width: sizes.small,
    height: sizes.small,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: sizes.small / 2,
    backgroundColor: colors.primaryWhite,
  },
  sign: { width: sizes.sign, height: sizes.sign },
})
