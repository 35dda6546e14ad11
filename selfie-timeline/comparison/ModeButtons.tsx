/*
 * Draws a row of tabs, one for each entry of a fixed table, and marks the one that matches the
 * mode it is given. It keeps no state of its own: a press hands the entry's mode to `onSelect`,
 * and the mark moves only once the parent passes the new mode back in.
 */
import { FittingText } from '@qv/mobile-ui/button/FittingText'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { screenReader } from '@qv/platform/screenReader'
import { accessibility } from '@qv/services/accessibility'
import { Pressable, StyleSheet, View } from 'react-native'
import { Color } from '../selfies/Color'
import type { ComparisonPage } from './comparisonPage'

export type Mode = 'overlay' | 'side by side'

/**
 * The order here is the order on the screen. `as const` keeps each `text` a literal key, so that
 * `page[text]` is checked against the fields of the page.
 */
const modes = [
  { mode: 'overlay', text: 'overlay_button_text', label: 's-t-photo-compare-hide-by-side-btn' },
  {
    mode: 'side by side',
    text: 'side_by_side_button_text',
    label: 's-t-photo-compare-by-side-btn',
  },
] as const

type Props = { page: ComparisonPage; mode: Mode; onSelect: (mode: Mode) => void }

export const ModeButtons = ({ page, mode: selected, onSelect }: Props) => (
  <View accessibilityRole="tablist" style={styles.band}>
    {modes.map(({ mode, text, label }) => (
      <Pressable
        key={mode}
        accessibilityRole={screenReader.roleOf('tab')}
        aria-selected={mode === selected}
        onPress={() => onSelect(mode)}
        style={[styles.button, mode === selected && styles.selected]}
        {...accessibility(label)}
      >
        <FittingText fits style={mode === selected ? styles.selectedLabel : styles.label}>
          {page[text]}
        </FittingText>
      </Pressable>
    ))}
  </View>
)

/**
 * Common to both label styles, so that a selected tab differs only in its typography.
 */
const label = { textAlign: 'center', color: Color.PRIMARY_BLACK } as const

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    height: 50,
    marginBottom: 20,
    borderTopWidth: 1,
    borderColor: Color.NEUTRAL_60,
  },
  button: {
    flex: 1,
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderColor: Color.PRIMARY_BLACK,
    backgroundColor: Color.PRIMARY_GHOST,
  },
  selected: { borderBottomWidth: 2 },
  label: { ...textStyles.bodyLarge, ...label },
  selectedLabel: { ...textStyles.bodyLargeBold, ...label },
})
