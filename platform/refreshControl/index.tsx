import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react'
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { RefreshControlProps } from './contract'
import { listenToPulls } from './listenToPulls'

/** How far the list must come down, and where it waits for what is new. */
const open = 60

/** The list lays itself inside, and hands over its style. */
type Props = RefreshControlProps & { style?: StyleProp<ViewStyle>; children?: ReactNode }

/** A browser has no such control of its own. */
export function RefreshControl({ refreshing, onRefresh, tintColor, style, children }: Props) {
  const frame = useRef<HTMLDivElement>(null)
  const [pulled, setPulled] = useState(0)

  const release = useEffectEvent((distance: number) => {
    setPulled(0)
    if (distance >= open) onRefresh?.()
  })
  useEffect(() => {
    const list = frame.current?.firstElementChild
    if (!(list instanceof HTMLElement)) return
    // Else a pull would make the browser load the whole app again.
    list.style.overscrollBehaviorY = 'contain'
    return listenToPulls(list, { onPull: setPulled, onRelease: distance => release(distance) })
  }, [])

  const shift = pulled || (refreshing ? open : 0)
  return (
    <View style={[style, styles.frame]}>
      {shift > 0 && (
        <View style={[styles.indicator, { opacity: Math.min(1, shift / open) }]}>
          <ActivityIndicator color={tintColor} animating={refreshing} hidesWhenStopped={false} />
        </View>
      )}
      <div
        ref={frame}
        style={{
          display: 'flex',
          flexDirection: 'column',
          flex: '1 1 0',
          minHeight: 0,
          transform: shift > 0 ? `translateY(${shift}px)` : undefined,
          transition: pulled ? undefined : 'transform 200ms',
        }}
      >
        {children}
      </div>
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  indicator: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: open,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
