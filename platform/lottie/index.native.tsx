import LottieView from 'lottie-react-native'
import { useEffect, useImperativeHandle, useRef } from 'react'
import type { LottieProps } from './contract'
import { usePlays } from './usePlays'

export type * from './contract'

export function Lottie({
  ref,
  animation,
  speed = 1,
  repeats = false,
  isEssential = false,
  onLoad,
  'aria-label': name,
  ...view
}: LottieProps) {
  const plays = usePlays(isEssential)
  const player = useRef<LottieView>(null)
  useImperativeHandle(ref, () => ({ play: () => plays && player.current?.play() }))
  useEffect(() => {
    if (plays) player.current?.play()
  }, [plays])
  return (
    <LottieView
      ref={player}
      source={animation}
      speed={speed}
      loop={repeats}
      onAnimationLoaded={onLoad}
      // Its view knows only this one of the two.
      accessibilityLabel={name}
      {...view}
    />
  )
}
