/*
 * Shows a row that opens and closes a list beneath it. Whether it is open is kept here and starts
 * as closed, so a newly mounted list is folded again. The caller gives the items and draws them,
 * and hears of each press before the state changes.
 */
import { ChevronDownIcon } from '@qv/mobile-ui/icons/arrowIcons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { type ReactNode, useState } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import type { FocusAreaPage } from '../content/skinPages'

type Props<Item> = {
  data: Pick<FocusAreaPage, 'view_all_area_text'>
  /** Called before it opens or closes */
  onClickFunction: () => void
  expendedList: Item[]
  /**
   * Handed straight to `map`, so `index` is the place in `expendedList`. It should give each row a
   * key, as React asks of elements in an array.
   */
  renderItem: (item: Item, index: number) => ReactNode
}

/** A list that is folded up until somebody wants to see it */
export function ExpandableComponent<Item>({
  data,
  onClickFunction,
  expendedList,
  renderItem,
}: Props<Item>) {
  const more = useSharedText('more', 'More')
  // The caller cannot set this, and `onClickFunction` is not told whether the list opens or
  // closes.
  const [isOpen, setIsOpen] = useState(false)
  function toggle() {
    // Should this throw, the list stays as it was.
    onClickFunction()
    setIsOpen(!isOpen)
  }
  // The container stays while the list is closed, but it is empty: rows are drawn on opening and
  // removed on closing, and any state they hold goes with them.
  return (
    <View>
      <Pressable
        accessibilityRole="button"
        aria-expanded={isOpen}
        onPress={toggle}
        style={styles.trigger}
        {...accessibility('expandable-component-trigger')}
      >
        <Text style={styles.label} {...accessibility('expandable-component-trigger-text')}>
          {data.view_all_area_text || more}
        </Text>
        <ChevronDownIcon
          size={30}
          color={colors.primaryBlack}
          {...accessibility('expandable-component-trigger-expand-btn')}
        />
      </Pressable>
      <View style={styles.list} {...accessibility('expandable-container')}>
        {isOpen && expendedList.map(renderItem)}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  trigger: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
    backgroundColor: colors.white,
  },
  label: { ...textStyles.bodyLargeBold, flex: 1, color: colors.primaryBlack },
  list: { overflow: 'hidden', backgroundColor: colors.white },
})
