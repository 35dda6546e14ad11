/*
 * Offers the two orders of the list as radio entries in a small box over a dimmed page. The
 * current order comes from the selfie store, and a choice is logged, written back there and
 * followed by onClose. It has no closed state of its own: it is open while its parent draws it.
 */
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { useBackKey } from '@qv/mobile-ui/useBackKey'
import { useHeldFocus } from '@qv/platform/heldFocus'
import { accessibility } from '@qv/services/accessibility'
import { Logger } from '@qv/services/logging/Logger'
import { type ComponentRef, useRef } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { Color } from '../selfies/Color'
import { useSelfiePhotoStore } from '../selfies/selfiePhotoStore'
import type { HomePage } from './selfieHomePage'

/** Below the header */
const highest = 150

/**
 * Drawn from top to bottom in this order. Each name is also part of a content field, of a test id
 * and of the logged event, so a new one needs its text in the content query.
 */
const orders = ['descending', 'ascending'] as const
type Order = (typeof orders)[number]

type Props = {
  page: HomePage
  /** Where the button ends that has opened it */
  top: number
  /**
   * Has to make the parent stop drawing the menu. A choice, a touch beside it, the back key and a
   * screen reader's escape gesture all end here.
   */
  onClose: () => void
}

/** Lies over the page below its header. A touch beside it closes it. */
export function SortMenu({ page, top, onClose }: Props) {
  const current = useSelfiePhotoStore(s => (s.sortAscending ? 'ascending' : 'descending'))
  const menu = useRef<ComponentRef<typeof View>>(null)
  useHeldFocus(menu, true)
  useBackKey(onClose)

  // The order already in use can be chosen too; it is logged and closes the menu like the other.
  function choose(order: Order) {
    Logger.event(
      'Selfie_Timeline_Sort_Photos',
      'SelfieTimelinePhotoHomeScreen',
      { sortCriteria: order },
      'click',
    )
    useSelfiePhotoStore.getState().setSelfieSortAscending(order === 'ascending')
    onClose()
  }

  // The scrim comes before the menu and so lies under it, which lets the entries get their own
  // touches. The menu begins at 150 or lower: a top of 0, before the row is measured, gives 150,
  // and 168 stays 168.
  return (
    <View accessibilityViewIsModal style={StyleSheet.absoluteFill}>
      <Pressable accessible={false} tabIndex={-1} onPress={onClose} style={styles.scrim} />
      <View
        ref={menu}
        role="dialog"
        aria-modal
        aria-label={page.selfie_list_sort_button}
        onAccessibilityEscape={onClose}
        style={[styles.menu, { top: Math.max(top, highest) }]}
      >
        {orders.map(order => (
          <Pressable
            key={order}
            role="radio"
            aria-checked={order === current}
            onPress={() => choose(order)}
            style={styles.entry}
            {...accessibility(`s-t-home-sort-${order}-btn`)}
          >
            <Text style={[styles.text, order === current && styles.current]}>
              {page[`selfie_list_sort_${order}`]}
            </Text>
          </Pressable>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  scrim: { ...StyleSheet.absoluteFill, backgroundColor: Color.QV_DEV_SELFIE_SOFTOVERLAY_B },
  menu: {
    position: 'absolute',
    right: 10,
    width: '45%',
    minHeight: '15%',
    borderWidth: 1,
    borderColor: Color.PRIMARY_BLACK,
    backgroundColor: Color.PRIMARY_GHOST,
  },
  entry: { flexGrow: 1, minHeight: 44, justifyContent: 'center', padding: 10 },
  text: { ...textStyles.bodyMedium, color: Color.PRIMARY_BLACK },
  current: { color: Color.BRAND_BLUE },
})
