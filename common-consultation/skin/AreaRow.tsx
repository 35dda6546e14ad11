/*
 * Draws a pressable row with an icon, the name of a focus area and an arrow. Whether the area is
 * suggested changes nothing that is seen here, only what a screen reader says; a visible mark has
 * to come with the icon.
 */
import { ChevronRightIcon } from '@qv/mobile-ui/icons/arrowIcons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { useSharedText } from '@qv/services/cms/useSharedText'
import type { ReactNode } from 'react'
import { Pressable, type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native'

type Props = {
  name: string | undefined
  icon: ReactNode
  /** The answers and the photo speak for it. */
  isSuggested: boolean
  /**
   * Comes after the row's own style, so it can replace parts of it, such as the border.
   */
  style?: StyleProp<ViewStyle>
  onPress: () => void
  /** The test identifiers of the row and of its name */
  identity: object
  textIdentity: object
}

/** Leads to what there is to say about a focus area. */
export function AreaRow({
  name,
  icon,
  isSuggested,
  style,
  onPress,
  identity,
  textIdentity,
}: Props) {
  // Joined to the name for the screen reader: a suggested "Acne" is read as "Acne, Suggested".
  const suggested = useSharedText('suggested', 'Suggested')
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={isSuggested ? `${name}, ${suggested}` : name}
      onPress={onPress}
      style={[styles.row, style]}
      {...identity}
    >
      {icon}
      <Text style={styles.name} {...textIdentity}>
        {name}
      </Text>
      <ChevronRightIcon size={30} color={colors.primaryBlack} />
    </Pressable>
  )
}

/**
 * The name takes up the free width, which keeps the arrow at the far edge, and the row grows
 * beyond 64 when the name wraps.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderColor: colors.neutral300,
    backgroundColor: colors.white,
  },
  name: { ...textStyles.bodyLarge, flex: 1, color: colors.primaryBlack },
})
