/*
 * Draws a row of equally wide tabs and marks the selected one by its lower border and its text
 * style. The parent holds the selection: a press only calls `onSelect`, and the mark moves when
 * `selected` comes back changed.
 */
import { screenReader } from '@qv/platform/screenReader'
import { accessibility } from '@qv/services/accessibility'
import { Pressable, StyleSheet, type TextStyle, View } from 'react-native'
import { FittingText } from '../button/FittingText'
import { colors } from '../tokens/colors'
import { textStyles } from '../tokens/typography'
import { Layout } from './layout'

export type PageTabsProps<Tab extends string> = {
  /** The tabs' test identifiers begin with it. */
  label: string
  /**
   * `tab` is the React key and the end of the test identifier, so it must be unique in the row.
   */
  tabs: { tab: Tab; label?: string }[]
  selected: Tab
  /**
   * Called for a press on the selected tab, too.
   */
  onSelect: (tab: Tab) => void
  /**
   * Applied last, so it overrides the selected look where both set the same property.
   */
  labelStyle?: TextStyle
}

/** Below a page's header: which of its parts is shown. */
export const PageTabs = <Tab extends string>({
  label,
  tabs,
  selected,
  onSelect,
  labelStyle,
}: PageTabsProps<Tab>) => (
  <View accessibilityRole="tablist" style={styles.bar}>
    {tabs.map(({ tab, label: text }) => (
      <Pressable
        key={tab}
        accessibilityRole={screenReader.roleOf('tab')}
        aria-selected={tab === selected}
        onPress={() => onSelect(tab)}
        style={[styles.tab, tab === selected && styles.selected]}
        {...accessibility(`${label}-${tab}`)}
      >
        <FittingText
          fits
          style={[styles.label, tab === selected && styles.selectedLabel, labelStyle]}
        >
          {text}
        </FittingText>
      </Pressable>
    ))}
  </View>
)

/**
 * Each tab has the border, white on white until it is selected, so the labels do not shift when
 * the selection moves.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', backgroundColor: colors.white },
  tab: {
    flex: 1,
    minWidth: 0,
    minHeight: Layout.DEFAULT_BUTTON_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderBottomWidth: 3,
    borderColor: colors.white,
  },
  selected: { borderColor: colors.primaryBlack },
  label: { ...textStyles.bodyMedium, textAlign: 'center', color: colors.neutral70 },
  selectedLabel: { ...textStyles.bodyMediumBold, color: colors.primaryBlack },
})
