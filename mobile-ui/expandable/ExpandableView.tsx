/*
 * Shows a pressable row and, while open, further content below it. The user's presses and the
 * caller's `expanded` both set the same open flag, and whichever changed last wins.
 */
import { type ReactNode, useState } from 'react'
import {
  LayoutAnimation,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import { accessibility } from '../accessibility'
import { ChevronDownIcon } from '../icons/arrowIcons'
import type { VectorIconProps } from '../icons/vectorIcon'

type Props = {
  /** Always shown; a press on it opens and closes the rest */
  unexpandedContent?: ReactNode
  /**
   * Lies outside the pressable row, so a touch on it doesn't close it; it is unmounted while
   * closed.
   */
  expandedContent?: ReactNode
  /** A change of it overrides what the user has chosen */
  expanded?: boolean
  showExpandedIndicator?: boolean
  customContainerStyles?: StyleProp<ViewStyle>
  /**
   * A `marginBottom` in it has no effect, as the row sets its own after it: 16 while open,
   * otherwise 0.
   */
  customPressableStyles?: StyleProp<ViewStyle>
  customExpandedIndicatorStyles?: VectorIconProps['style']
  /**
   * Spread last onto the icon, so a `style` in it replaces the turning and the custom indicator
   * styles.
   */
  indicatorProps?: VectorIconProps
  /** Begins the test identifiers */
  accessibilityLabelSection?: string
}

export function ExpandableView({
  unexpandedContent,
  expandedContent,
  expanded = false,
  showExpandedIndicator = false,
  customContainerStyles,
  customPressableStyles,
  customExpandedIndicatorStyles,
  indicatorProps,
  accessibilityLabelSection,
}: Props) {
  const [open, setOpen] = useState(expanded)
  const [asked, setAsked] = useState(expanded)
  // Setting state while rendering makes React draw again at once, before the old state is seen.
  // `asked` has to follow, or this would repeat without end. While `expanded` stays the same, a
  // row that the user opened stays open.
  if (asked !== expanded) {
    setAsked(expanded)
    setOpen(expanded)
  }
  const toggle = () => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut)
    setOpen(!open)
  }
  // With the section "faq" the button is "faq-expandable-view-btn", without one
  // "expandable-view-btn".
  const identify = (part: string) => {
    const name = `expandable-view-${part}`
    return accessibility(accessibilityLabelSection ? `${accessibilityLabelSection}-${name}` : name)
  }
  return (
    <View style={[styles.container, customContainerStyles]} {...identify('container')}>
      <Pressable
        accessibilityRole="button"
        aria-expanded={open}
        onPress={toggle}
        style={[styles.row, customPressableStyles, { marginBottom: open ? 16 : 0 }]}
        {...identify('btn')}
      >
        {unexpandedContent}
        {showExpandedIndicator && (
          <ChevronDownIcon
            size={30}
            style={[
              { transform: [{ rotate: open ? '180deg' : '0deg' }] },
              customExpandedIndicatorStyles,
            ]}
            {...identify('indicator')}
            {...indicatorProps}
          />
        )}
      </Pressable>
      {open && expandedContent}
    </View>
  )
}

const styles = StyleSheet.create({
  container: { flex: 1, padding: 16 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
