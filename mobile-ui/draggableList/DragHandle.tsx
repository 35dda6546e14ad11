import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import { useRowHandle } from './DraggableList'

const keys: Record<string, number> = { ArrowUp: -1, ArrowDown: 1 }

type Props = {
  /** Its test identifier */
  label: string
  /** What the row is about, for a screen reader */
  name: string
  /** The icon */
  children: ReactElement
}

/**
 * Moves the row of a `DraggableList` in which it stands: by a long press and a drag, by the arrow
 * keys, or by what a screen reader offers.
 */
export function DragHandle({ label, name, children }: Props) {
  const { drag, index, count, move } = useRowHandle()
  const words = {
    move: useSharedText('move', 'Move'),
    up: useSharedText('moveUp', 'Move up'),
    down: useSharedText('moveDown', 'Move down'),
  }
  const moveBy = (by = 0) => {
    const place = index + by
    if (by !== 0 && place >= 0 && place < count) move(by)
  }
  return (
    <GestureDetector gesture={drag}>
      <View
        accessible
        tabIndex={0}
        accessibilityRole="button"
        accessibilityLabel={`${words.move}: ${name}, ${index + 1} / ${count}`}
        accessibilityActions={[
          ...(index > 0 ? [{ name: 'moveUp', label: words.up }] : []),
          ...(index < count - 1 ? [{ name: 'moveDown', label: words.down }] : []),
        ]}
        onAccessibilityAction={({ nativeEvent }) =>
          moveBy(nativeEvent.actionName === 'moveUp' ? -1 : 1)
        }
        onKeyDown={event => {
          const by = keys[event.nativeEvent.key]
          if (!by) return
          // The page would scroll as well.
          event.preventDefault()
          moveBy(by)
        }}
        style={styles.handle}
        {...accessibility(label)}
      >
        {children}
      </View>
    </GestureDetector>
  )
}

const styles = StyleSheet.create({
  handle: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
})
