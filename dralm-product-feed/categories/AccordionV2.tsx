/*
 * Shows a category as a pressable heading with its children below while it is open. A press
 * toggles the entry where that is possible, and reports the category to subItemClick either way.
 * The open state lives in the component, so entries open and close independently of each other.
 */
import { accessibility } from '@qv/mobile-ui/accessibility'
import { ChevronRightIcon } from '@qv/mobile-ui/icons/arrowIcons'
import { type ReactNode, useState } from 'react'
import {
  LayoutAnimation,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { searchColors } from '../look/searchTheme'
import type { SubCategory } from './subCategory'

type Props = {
  title: SubCategory
  /** Shown while it is open */
  children?: ReactNode
  containerStyle?: StyleProp<ViewStyle>
  titleStyle?: StyleProp<TextStyle>
  iconSize?: number
  iconStrokeWidth?: number
  alwaysOpen?: boolean
  /** There is nothing to open. */
  noChild?: boolean
  subItemClick?: (category: SubCategory) => void
  isLightTheme?: boolean
}

/** A category that opens to show those below it, or is chosen itself */
export function AccordionV2({
  title,
  children,
  containerStyle,
  titleStyle,
  iconSize = 21,
  iconStrokeWidth = 2.5,
  alwaysOpen = false,
  noChild = false,
  subItemClick,
  isLightTheme,
}: Props) {
  // alwaysOpen is read only at the first render; changing it on a mounted entry leaves isOpen as
  // it was.
  const [isOpen, setIsOpen] = useState(alwaysOpen)
  // Governs the toggle, the chevron and the expanded state told to screen readers, so an entry
  // that cannot open shows none of them.
  const canOpen = !alwaysOpen && !noChild

  function press() {
    if (canOpen) {
      // Has to come before the state change, since it animates the next layout.
      LayoutAnimation.configureNext(LayoutAnimation.Presets.linear)
      setIsOpen(!isOpen)
    }
    subItemClick?.(title)
  }

  return (
    <View style={styles.entry}>
      <Pressable
        accessibilityRole="button"
        aria-expanded={canOpen ? isOpen : undefined}
        disabled={alwaysOpen}
        onPress={press}
        style={containerStyle}
        {...accessibility('btn-to-expand-category')}
      >
        <Text style={titleStyle}>{title.name}</Text>
        {canOpen && (
          <ChevronRightIcon
            size={iconSize}
            strokeWidth={iconStrokeWidth}
            color={searchColors(isLightTheme).black}
            style={{ transform: [{ rotate: isOpen ? '90deg' : '270deg' }] }}
          />
        )}
      </Pressable>
      {isOpen && children}
    </View>
  )
}

const styles = StyleSheet.create({ entry: { overflow: 'hidden' } })
