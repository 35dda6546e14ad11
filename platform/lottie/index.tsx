import type { AnimationItem } from 'lottie-web'
import { type ComponentRef, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react'
import { View } from 'react-native'
import type { LottieProps } from './contract'
import { usePlays } from './usePlays'

export type * from './contract'

/** Without the library, as when the connection is lost, its box stays empty. */
export function Lottie({
  ref,
  animation,
  speed = 1,
  repeats = false,
  isEssential = false,
  onLoad,
  ...view
}: LottieProps) {
  const plays = usePlays(isEssential)
  const box = useRef<ComponentRef<typeof View>>(null)
  const player = useRef<AnimationItem>(undefined)
  useImperativeHandle(ref, () => ({ play: () => plays && player.current?.play() }))
  const start = useEffectEvent((loaded: AnimationItem) => {
    player.current = loaded
    loaded.setSpeed(speed)
    if (plays) loaded.play()
    onLoad?.()
  })
  useEffect(() => {
    let isThere = true
    // The part of the library that draws without scripts and effects, a quarter of the whole
    import('lottie-web/build/player/lottie_light').then(
      ({ default: library }) => {
        if (!isThere) return
        start(
          library.loadAnimation({
            container: box.current as unknown as Element,
            renderer: 'svg',
            // A deep copy, since the library writes into the animation.
            animationData: JSON.parse(JSON.stringify(animation)),
            loop: repeats,
            autoplay: false,
          }),
        )
      },
      () => {},
    )
    return () => {
      isThere = false
      player.current?.destroy()
      player.current = undefined
    }
  }, [animation, repeats])
  useEffect(() => {
    if (plays) player.current?.play()
  }, [plays])
  return <View ref={box} {...view} />
}
