/*
 * Opens a modal over the page and lets its child function draw inside it, handing over the
 * anchor's measured frame and the free span between the safe area insets. Opening measures the
 * anchor first, and nothing is drawn until the answer sets the frame. Closing or a new window size
 * clears the frame again.
 */
import { type ComponentRef, type ReactNode, type RefObject, useLayoutEffect, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { PhoneModal } from '../modal/PhoneModal'
import { OutsideSafeArea } from '../safeArea/SafeArea'
import type { Frame, Room } from './placeList'

type Draw = (anchor: Frame, room: Room) => ReactNode

type Props = {
  /** What it opens at */
  anchor: RefObject<ComponentRef<typeof View> | null>
  isOpen: boolean
  onClose: () => void
  /** Names it to a screen reader. */
  label: string
  children: Draw
}

/** Floats over the page beside an element; a touch elsewhere closes it. */
export function Popup({ anchor, isOpen, onClose, label, children }: Props) {
  const { width, height } = useWindowDimensions()
  const [frame, setFrame] = useState<Frame>()

  // biome-ignore lint/correctness/useExhaustiveDependencies: on a turned phone the element lies elsewhere
  useLayoutEffect(() => {
    if (!isOpen) return
    // An answer that comes after closing, or after the window has changed, must not bring an old
    // frame back.
    let isAwaited = true
    // The first two values are relative to the parent; the last two are the place on the page,
    // which the list needs.
    anchor.current?.measure((_x, _y, width, height, x, y) => {
      if (isAwaited) setFrame({ x, y, width, height })
    })
    return () => {
      isAwaited = false
      setFrame(undefined)
    }
  }, [anchor, isOpen, width, height])

  if (!frame) return null
  return (
    <PhoneModal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      aria-label={label}
      onRequestClose={onClose}
    >
      <View
        style={StyleSheet.absoluteFill}
        onStartShouldSetResponder={() => true}
        onResponderRelease={onClose}
      />
      <OutsideSafeArea>
        <Content draw={children} frame={frame} height={height} />
      </OutsideSafeArea>
    </PhoneModal>
  )
}

/**
 * A component of its own, so that the insets are read beneath `OutsideSafeArea`. `bottom` becomes
 * a height on the page: 844 with an inset of 34 gives 810.
 */
function Content({ draw, frame, height }: { draw: Draw; frame: Frame; height: number }) {
  const { top, bottom } = useSafeAreaInsets()
  return draw(frame, { top, bottom: height - bottom })
}
