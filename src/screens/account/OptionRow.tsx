import { accessibility } from '@pelto/services/accessibility'
import { colors, Icon, IconName, textStyles } from '@qv/mobile-ui'
import type { ReactNode } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'

type Props = {
  label: string
  description: string
  /** Begins the test identifiers */
  name: string
  isFirst: boolean
  hasCaret: boolean
  /** Absent where there is nothing to open */
  onPress?: () => void
  children?: ReactNode
}

/** Something about the person's data, which may lead to a page about it. */
export const OptionRow = ({
  label,
  description,
  name,
  isFirst,
  hasCaret,
  onPress,
  children,
}: Props) => (
  <Pressable
    accessibilityRole={onPress && 'button'}
    style={({ pressed }) => [
      styles.option,
      !isFirst && styles.ruled,
      pressed && onPress && styles.pressed,
    ]}
    onPress={onPress}
    {...accessibility(`${name}-btn`)}
  >
    <View style={styles.title}>
      <Text style={styles.label} {...accessibility(`${name}-label`)}>
        {label}
      </Text>
      {hasCaret && (
        <View {...accessibility('caret-icon')}>
          <Icon iconName={IconName.CARET} color={colors.primaryBlack} size={24} />
        </View>
      )}
    </View>
    <Text style={styles.description} {...accessibility(`${name}-description`)}>
      {description}
    </Text>
    {children}
  </Pressable>
)

const styles = StyleSheet.create({
  option: { gap: 4, paddingVertical: 16 },
  ruled: { borderTopWidth: 1, borderTopColor: colors.neutral40 },
  pressed: { opacity: 0.6 },
  title: { minHeight: 24, flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: {
    flex: 1,
    ...textStyles.bodyLargeBold,
    color: colors.primaryBlack,
  },
  description: {
    ...textStyles.bodyMedium,
    color: colors.neutral70,
  },
})
