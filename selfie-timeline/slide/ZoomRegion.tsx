import { pinchSpeed } from '@qv/platform/pinchSpeed'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import {
  GestureDetector,
  type PanGestureActiveEvent,
  usePanGesture,
  usePinchGesture,
  useSimultaneousGestures,
  useTapGesture,
} from 'react-native-gesture-handler'
import { scheduleOnRN } from 'react-native-worklets'

/** In milliseconds, for each of the two */
const longestTap = 200
/** In points: two short swipes are no double tap. */
const tapReach = 20

type Props = {
  style?: StyleProp<ViewStyle>
  /** How far a finger goes before it moves the pictures */
  panDistance?: number
  /** The three run off the JavaScript thread. */
  onPan: (event: PanGestureActiveEvent) => void
  onPinch: (pinch: { scale: number; velocity: number }) => void
  onReset: () => void
  /** Told of each gesture */
  onInteract: (action: string) => void
}

/** Lies over pictures: one finger moves them, two zoom, and a double tap puts them back. */
export function ZoomRegion({ style, panDistance, onPan, onPinch, onReset, onInteract }: Props) {
  const doubleTap = useTapGesture({
    numberOfTaps: 2,
    maxDuration: longestTap,
    maxDistance: tapReach,
    onActivate: () => {
      'worklet'
      scheduleOnRN(onInteract, 'double tap gesture')
      onReset()
    },
  })
  const pan = usePanGesture({
    maxPointers: 1,
    minDistance: panDistance,
    onActivate: () => {
      'worklet'
      scheduleOnRN(onInteract, 'pan gesture')
    },
    onUpdate: event => {
      'worklet'
      if (event.numberOfPointers === 1) onPan(event)
    },
  })
  const pinch = usePinchGesture({
    onActivate: () => {
      'worklet'
      scheduleOnRN(onInteract, 'pinch gesture')
    },
    onUpdate: ({ scale, velocity, numberOfPointers }) => {
      'worklet'
      if (numberOfPointers === 2) onPinch({ scale, velocity: pinchSpeed(velocity) })
    },
  })
  return (
    <GestureDetector gesture={useSimultaneousGestures(doubleTap, pan, pinch)} touchAction="none">
      <View collapsable={false} style={style ?? StyleSheet.absoluteFill} />
    </GestureDetector>
  )
}
