import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { ChevronRightIcon } from '@qv/mobile-ui/icons/arrowIcons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import type { ReactNode } from 'react'
import { type ColorValue, Pressable, StyleSheet, View } from 'react-native'

type Props = {
  /** Its test identifier. A row with a switch leaves that to the switch. */
  label?: string
  title?: string
  titleColor?: ColorValue
  /** On the right, or below the title where there is no room */
  children?: ReactNode
  /** Without it the row only tells something. */
  onPress?: () => void
  /** A row that leads to another page has a chevron. */
  leadsOn?: boolean
}

/** One setting of a device. */
export function SettingRow({
  label,
  title,
  titleColor = colors.primaryBlack,
  children,
  onPress,
  leadsOn = Boolean(onPress),
}: Props) {
  const row = (
    <>
      <View style={styles.texts}>
        <ContentText style={[styles.title, { color: titleColor }]}>{title}</ContentText>
        {children && <View style={styles.value}>{children}</View>}
      </View>
      {leadsOn && <ChevronRightIcon size={20} color={colors.neutral80} />}
    </>
  )
  const testId = label && accessibility(label)
  if (!onPress)
    return (
      <View style={styles.row} {...testId}>
        {row}
      </View>
    )
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      {...testId}
    >
      {row}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 60,
    paddingVertical: 10,
    paddingHorizontal: 20,
    borderBottomWidth: 1,
    borderBottomColor: colors.neutral20,
  },
  pressed: { backgroundColor: colors.primaryGray },
  texts: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 16,
    rowGap: 6,
  },
  title: { ...textStyles.bodyMediumBold, flexShrink: 1 },
  value: {
    flexDirection: 'row',
    flexShrink: 1,
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 8,
  },
})
