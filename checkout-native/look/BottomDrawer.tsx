import { accessibility } from '@qv/services/accessibility'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler'
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { DrawerState, nextDrawerState, windowHeight } from './drawerStates'
import { themes } from './theme'

/** What shows of a closed drawer */
const shownWhenClosed = 165

/** As firm as the springs of React Native with a tension of 20 */
const spring = { mass: 1, stiffness: 157.8, damping: 22 }

type Props = {
  children?: ReactNode
  /** Comes after each release, once the drawer has come to rest. */
  onDrawerStateChange: (state: DrawerState) => void
}

/** A panel at the bottom of its host, which a finger draws up and down */
export function BottomDrawer({ children, onDrawerStateChange }: Props) {
  const offset = useSharedValue<number>(DrawerState.Closed)
  const state = useSharedValue<DrawerState>(DrawerState.Closed)

  const drag = usePanGesture({
    activeOffsetY: [-10, 10],
    onUpdate: ({ absoluteY }) => {
      'worklet'
      offset.set(withSpring(windowHeight - absoluteY - shownWhenClosed, spring))
    },
    onDeactivate: ({ absoluteY }) => {
      'worklet'
      const next = nextDrawerState(state.get(), windowHeight - absoluteY - shownWhenClosed)
      state.set(next)
      offset.set(
        withSpring(next, spring, isAtRest => {
          if (isAtRest) scheduleOnRN(onDrawerStateChange, next)
        }),
      )
    },
  })
  const lift = useAnimatedStyle(() => ({ transform: [{ translateY: -offset.get() }] }))
  return (
    <GestureDetector gesture={drag} touchAction="pan-x">
      <Animated.View style={[styles.drawer, lift]} {...accessibility('bottom-drawer')}>
        <View style={styles.grip} />
        {children}
      </Animated.View>
    </GestureDetector>
  )
}

const styles = StyleSheet.create({
  drawer: {
    position: 'absolute',
    bottom: shownWhenClosed - windowHeight,
    width: '100%',
    height: windowHeight,
    paddingHorizontal: 20,
    borderRadius: 25,
    backgroundColor: themes.colors.white,
  },
  grip: {
    alignSelf: 'center',
    width: 45,
    height: 3,
    marginVertical: 10,
    backgroundColor: themes.colors.black,
  },
})
