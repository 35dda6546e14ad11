/*
 * Draws the strip from its props alone: an optional menu button, the section's name, and the count
 * of questions. The name takes the width that is left, which pushes the count to the far edge. A
 * `count` of 0 hides both numbers.
 */
import { vectorIcon } from '@qv/mobile-ui/icons/vectorIcon'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { Pressable, StyleSheet, Text, View } from 'react-native'

type Props = {
  /** The page of the section: 0 is its welcome */
  count: number
  /**
   * The number behind the slash: page 3 of 8 reads "3/8".
   */
  questionListLength: number
  /** The section's name */
  subHeaderTitle?: string | null
  /** Whether there is a button that opens the menu */
  isMenu?: boolean
  /**
   * Reached through the menu button alone, so it does nothing unless `isMenu` is set.
   */
  onPress?: () => void
}

/** The strip below the header of a section: its name, and how far the questions have come. */
export const CommonSubHeader = ({
  count,
  questionListLength,
  subHeaderTitle,
  isMenu,
  onPress,
}: Props) => (
  <View style={styles.strip} {...accessibility('common-sub-header-container')}>
    {isMenu && <MenuButton onPress={onPress} />}
    <Text style={styles.name} {...accessibility('common-sub-header-title')}>
      {subHeaderTitle}
    </Text>
    {count !== 0 && (
      <Text style={styles.count} {...accessibility('common-sub-header-question-count')}>
        <Text style={textStyles.bodyLargeBold}>{count}/</Text>
        {questionListLength}
      </Text>
    )}
  </View>
)

/**
 * A component of its own because its label comes from a hook: the strip can leave the button out
 * without changing the order of its own hooks.
 */
const MenuButton = ({ onPress }: Pick<Props, 'onPress'>) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={useSharedText('menu', 'Menu')}
    hitSlop={{ left: 16, right: 4 }}
    style={styles.menu}
    onPress={onPress}
    {...accessibility('common-sub-header-touchable')}
  >
    <HamburgerMenu color={colors.primaryBlack} />
  </Pressable>
)

/**
 * Three level strokes from 4 to 20, at the heights 7, 12 and 17.
 */
const HamburgerMenu = vectorIcon({ line: 'M4 7H20M4 12H20M4 17H20' })

/**
 * The `hitSlop` of the button fits these sizes: 16 to the left covers the strip's padding, 4 to
 * the right is half the gap of 8.
 */
const styles = StyleSheet.create({
  strip: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    backgroundColor: colors.white,
  },
  menu: { minWidth: 32, minHeight: 48, justifyContent: 'center' },
  name: {
    flex: 1,
    paddingVertical: 8,
    ...textStyles.headlineSmall_H6,
    color: colors.primaryBlack,
  },
  count: { ...textStyles.bodyLarge, color: colors.primaryBlack },
})
