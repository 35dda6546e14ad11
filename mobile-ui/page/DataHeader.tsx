/*
 * Draws a row with an icon and a heading, and for a section that can fold, a chevron button that
 * reports presses. It keeps no state: the parent owns `isExpanded` and has to change it in
 * `onExpandPress`.
 */
import type { ComponentType } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { Heading } from '../base/Heading'
import { ChevronDownIcon } from '../icons/arrowIcons'
import type { VectorIconProps } from '../icons/vectorIcon'
import { colors } from '../tokens/colors'
import { textStyles } from '../tokens/typography'
import { Layout } from './layout'

type Props = {
  icon: ComponentType<VectorIconProps>
  /**
   * Names the chevron button for screen readers, too.
   */
  title?: string
  /** The section opens and closes; `isExpanded` and `onExpandPress` go with it. */
  showExpand: boolean
  /**
   * False means folded, while undefined leaves the chevron out, even with `showExpand`. The rule
   * below the row is drawn when the section cannot fold or is open, so a folded one has none.
   */
  isExpanded?: boolean
  onExpandPress?: () => void
}

/** The head of a section with figures. */
export const DataHeader = ({ icon: Icon, title, showExpand, isExpanded, onExpandPress }: Props) => (
  <View style={styles.band}>
    <View style={styles.row}>
      <Icon color={colors.primaryBlack} style={styles.icon} />
      <Heading style={styles.title}>{title}</Heading>
      {showExpand && isExpanded !== undefined && onExpandPress && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={title}
          aria-expanded={isExpanded}
          onPress={() => onExpandPress()}
          style={styles.chevron}
        >
          <ChevronDownIcon color={colors.primaryBlack} style={isExpanded && styles.turned} />
        </TouchableOpacity>
      )}
    </View>
    {(!showExpand || isExpanded) && <View style={styles.rule} />}
  </View>
)

/**
 * The title's `flex: 1` pushes the chevron to the right edge, and the negative margin moves its
 * square touch area 10 into the row's padding.
 */
const styles = StyleSheet.create({
  band: { backgroundColor: colors.white },
  row: {
    minHeight: Layout.DEFAULT_BUTTON_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: Layout.DEFAULT_PADDING,
  },
  icon: { marginRight: 10 },
  title: { ...textStyles.bodyMediumBold, flex: 1, color: colors.primaryBlack },
  chevron: {
    width: Layout.DEFAULT_BUTTON_HEIGHT,
    height: Layout.DEFAULT_BUTTON_HEIGHT,
    marginRight: -10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  turned: { transform: [{ rotate: '180deg' }] },
  rule: { height: 1, backgroundColor: colors.neutral50 },
})
