import { colors, TextBox, textStyles } from '@qv/mobile-ui'
import type { ReactNode } from 'react'
import { StyleSheet, Text, type TextInputProps, View } from 'react-native'

type Props = TextInputProps & {
  label: string
  /** Where the section's title says the same */
  hideLabel?: boolean
  /** Stands at the end of the label's line */
  action?: ReactNode
}

/** A text that the person changes. */
export const Field = ({ label, hideLabel = false, action, ...input }: Props) => (
  <View>
    {!hideLabel && (
      <View style={styles.line}>
        <Text style={styles.label}>{label}</Text>
        {action}
      </View>
    )}
    <TextBox aria-label={label} {...input} />
  </View>
)

const styles = StyleSheet.create({
  line: { minHeight: 28, flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { flex: 1, ...textStyles.bodyMedium, color: colors.neutral70 },
})
