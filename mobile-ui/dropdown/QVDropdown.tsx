/*
 * Draws a box with the chosen item's label and, while the caller says so, a list of radio rows in
 * a popup anchored to that box. The choice is kept here, but the open state belongs to the caller:
 * presses only ask for a change through `onDropDownPress`. The height of the rows is measured
 * after layout and goes back into `placeList`, which picks the side of the box and the greatest
 * height.
 */
import { type ComponentRef, useRef, useState } from 'react'
import {
  type ColorValue,
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native'
import { accessibility } from '../accessibility'
import { colors } from '../tokens/colors'
import { fonts } from '../tokens/typography'
import { Icons } from './Icons'
import { Popup } from './Popup'
import { placeList } from './placeList'

export type DropdownProps<Item> = {
  items: Item[]
  /**
   * Read for the rows at each draw, but for the box only at the first draw and at a choice.
   */
  renderItemText(item: Item): string
  /**
   * Called for a press on the row that is already chosen, too.
   */
  onItemSelected(item: Item, index: number): void
  /** Which item shows first; a place beyond the last is that of the first. */
  defaultPlaceholderIndex?: number
  /** The caller opens and closes the list, as `onDropDownPress` asks for it. */
  isDropdownOpen?: boolean
  onDropDownPress?: (open: boolean) => void
  /**
   * Blocks presses on the box only; a list that the caller holds open stays open.
   */
  disabled?: boolean
  /** Ends or begins the test identifiers */
  accId?: string
  /**
   * Has an effect only together with `disabled`.
   */
  disableColor?: ColorValue
  labelContainerStyle?: StyleProp<ViewStyle>
  listContainerStyle?: StyleProp<ViewStyle>
  /** Of a row while it is pressed */
  btnUnderlayColor?: ColorValue
  selectedOptionColor?: ColorValue
  defaultOptionColor?: ColorValue
  textColor?: ColorValue
  iconTintColor?: ColorValue
}

/** A box with the chosen item, which opens the list of all. What it first shows, it keeps. */
export function QVDropdown<Item>({
  items,
  renderItemText,
  onItemSelected,
  defaultPlaceholderIndex = 0,
  isDropdownOpen = false,
  onDropDownPress,
  disabled = false,
  accId = '',
  disableColor,
  labelContainerStyle,
  listContainerStyle,
  btnUnderlayColor,
  selectedOptionColor,
  defaultOptionColor,
  textColor,
  iconTintColor,
}: DropdownProps<Item>) {
  // The label is stored as text beside the index, so the box doesn't follow later changes of
  // `items`. With two items and a default of 5, 5 < 2 fails and index 0 is taken; with no items
  // the label is empty.
  const [selected, setSelected] = useState(() => {
    const index = defaultPlaceholderIndex < items.length ? defaultPlaceholderIndex : 0
    const item = items[index]
    return { index, label: item === undefined ? '' : renderItemText(item) }
  })
  // It is 0 until the rows are first laid out, and with 0 `placeList` hangs the list below
  // wherever any room is left there. The measured height may then move it above. It outlasts
  // closing, so the next opening starts from the last height.
  const [listHeight, setListHeight] = useState(0)
  const box = useRef<ComponentRef<typeof View>>(null)
  const close = () => onDropDownPress?.(false)
  const Chevron = isDropdownOpen ? Icons.chevUp : Icons.chevDown

  // The caller hears of the closing first and of the item last. Without an `onDropDownPress` that
  // sets `isDropdownOpen`, the choice is still stored but the list stays open.
  function choose(item: Item, index: number) {
    close()
    setSelected({ index, label: renderItemText(item) })
    onItemSelected(item, index)
  }

  return (
    <View
      ref={box}
      style={disabled && disableColor ? { backgroundColor: disableColor } : undefined}
      {...accessibility(`dropdown-container-${accId}`)}
    >
      <Pressable
        accessibilityRole="button"
        aria-haspopup="dialog"
        aria-expanded={isDropdownOpen}
        disabled={disabled}
        onPress={() => onDropDownPress?.(true)}
        style={[styles.box, labelContainerStyle]}
        {...accessibility(`dropdown-btn-${accId}`)}
      >
        <Text numberOfLines={1} style={[styles.text, styles.label, { color: textColor }]}>
          {selected.label}
        </Text>
        <Chevron size={24} color={iconTintColor} style={styles.chevron} />
      </Pressable>
      <Popup anchor={box} isOpen={isDropdownOpen} onClose={close} label={selected.label}>
        {(frame, room) => (
          <View style={[styles.list, listContainerStyle, placeList(frame, listHeight, room)]}>
            <ScrollView
              role="radiogroup"
              bounces={false}
              onContentSizeChange={(_, height) => setListHeight(height + 2 * borderWidth)}
            >
              {items.map((item, index) => {
                // Made from the place and not the text, so two items with the same text still get
                // different keys; the second row of "skin" is "skin-option-1".
                const id = `${accId}-option-${index}`
                const isSelected = index === selected.index
                // Where the colour is left out, the row has none of its own and the list's
                // background shows through.
                const backgroundColor = isSelected ? selectedOptionColor : defaultOptionColor
                return (
                  <Pressable
                    key={id}
                    role="radio"
                    aria-checked={isSelected}
                    onPress={() => choose(item, index)}
                    style={({ pressed }) => [
                      styles.row,
                      { backgroundColor },
                      pressed && { opacity: 0.6, backgroundColor: btnUnderlayColor },
                    ]}
                    {...accessibility(id)}
                  >
                    <Text numberOfLines={1} style={[styles.text, { color: textColor }]}>
                      {renderItemText(item)}
                    </Text>
                  </Pressable>
                )
              })}
            </ScrollView>
          </View>
        )}
      </Popup>
    </View>
  )
}

/**
 * Also part of the list's height: the content is measured without the list's upper and lower
 * border, so rows of 88 in all need 88 + 2 * 1 = 90.
 */
const borderWidth = 1

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', height: 40, borderWidth, paddingVertical: 10 },
  text: { fontFamily: fonts.families.primary, fontSize: fonts.fontSize.md },
  label: { flex: 1, paddingStart: 16, paddingEnd: 8 },
  // Its drawing is 14 wide and lies in the middle.
  chevron: { marginHorizontal: 3 },
  list: { position: 'absolute', borderWidth, backgroundColor: colors.white },
  row: { paddingHorizontal: 16, paddingVertical: 12 },
})
