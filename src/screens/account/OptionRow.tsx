import { colors, Icon, IconName, textStyles } from '@qv/mobile-ui'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { accessibility } from '@qv/services/accessibility'
import type { ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'

type Props = {
  label?: string
  description?: string
  /** Begins the test identifiers, in place of the row's position */
  name?: string
  index: number
  hasCaret: boolean
  /** Absent where there is nothing to open */
  onPress?: () => void
  children?: ReactNode
}

/** Something about the person's data, which may lead to a page about it. */
export function OptionRow({ label, description, name, index, hasCaret, onPress, children }: Props) {
  const identify = (part: string) => accessibility(`${name || index}-${part}`)
  const texts = (
    <>
      <View style={styles.title}>
        <ContentText style={styles.label} {...identify('label')}>
          {label}
        </ContentText>
        {hasCaret && (
          <View {...accessibility('caret-icon')}>
            <Icon iconName={IconName.CARET} color={colors.primaryBlack} size={24} />
          </View>
        )}
      </View>
      <ContentText style={styles.description} {...identify('description')}>
        {description}
      </ContentText>
    </>
  )
  return (
    <View style={[styles.option, index > 0 && styles.ruled]}>
      {onPress ? (
        <Pressable
          accessibilityRole="button"
          style={({ pressed }) => [styles.texts, pressed && styles.pressed]}
          onPress={onPress}
          {...identify('btn')}
        >
          {texts}
        </Pressable>
      ) : (
        <View style={styles.texts} {...identify('btn')}>
          {texts}
        </View>
      )}
      {/* Phones take a pressable as one element, in which no other could be reached. */}
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  option: { gap: 4, paddingVertical: 16 },
  ruled: { borderTopWidth: 1, borderTopColor: colors.neutral40 },
  texts: { gap: 4 },
  pressed: { opacity: 0.6 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { flex: 1, ...textStyles.bodyLargeBold, color: colors.primaryBlack },
  description: { ...textStyles.bodyMedium, color: colors.neutral70 },
})
