import { useHeldFocus } from '@qv/platform/heldFocus'
import { OutOfReach } from '@qv/platform/outOfReach'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useDrawerStatus } from '@react-navigation/drawer'
import { type ComponentRef, type ReactNode, useRef } from 'react'
import { StyleSheet, View } from 'react-native'

/**
 * What the drawer's library leaves out in a browser: open, it has the keyboard to itself, and closed
 * it is out of its reach.
 */
export function DrawerPanel({ children }: { children: ReactNode }) {
  const isOpen = useDrawerStatus() === 'open'
  const name = useSharedText('menu', 'Menu')
  const panel = useRef<ComponentRef<typeof View>>(null)
  useHeldFocus(panel, isOpen, 500)
  return (
    <OutOfReach when={!isOpen}>
      <View
        ref={panel}
        collapsable={false}
        role={isOpen ? 'dialog' : undefined}
        aria-label={name}
        aria-modal={isOpen}
        // Escape closes the drawer. The page below would take the same press for its own back key.
        onKeyUp={event => {
          if (event.nativeEvent.key === 'Escape') event.preventDefault()
        }}
        style={styles.panel}
      >
        {children}
      </View>
    </OutOfReach>
  )
}

const styles = StyleSheet.create({ panel: { flex: 1 } })
