import { Icon } from '@qv/mobile-ui/icons/Icon'
import type { IconName } from '@qv/mobile-ui/icons/iconMap'
import { accessibility } from '@qv/services/accessibility'
import type { ReactNode } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { layout, themes, typography } from '../look/theme'

type Props = {
  title: string | undefined
  /** Shown until the person has chosen something */
  icon: IconName
  isComplete: boolean
  onPress: () => void
  children: ReactNode
  testId: string
}

/** A part of an order on its summary, which leads to where it can be changed */
export const SectionCard = ({ title, icon, isComplete, onPress, children, testId }: Props) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [
      layout.container,
      styles.card,
      isComplete && styles.complete,
      pressed && styles.pressed,
    ]}
    {...accessibility(testId)}
  >
    <Text style={[typography.h4, styles.title]}>{title}</Text>
    <View style={styles.row}>
      <Icon
        iconName={isComplete ? 'CHECK_CIRCLE_FILLED' : icon}
        size={30}
        color={isComplete ? themes.colors.success : themes.colors.eerieBlack}
      />
      <View style={styles.content}>{children}</View>
      <Icon iconName="CHEVRON_RIGHT" size={30} color={themes.colors.eerieBlack} />
    </View>
  </Pressable>
)

const styles = StyleSheet.create({
  // On a page that scrolls it is as high as what it holds.
  card: { flex: -1, marginTop: 5, paddingLeft: 5, backgroundColor: themes.colors.white },
  complete: { paddingLeft: 0, borderLeftWidth: 5 },
  pressed: { opacity: 0.4 },
  title: {
    marginTop: 10,
    fontSize: 14,
    textAlign: 'center',
    textTransform: 'uppercase',
    color: themes.colors.eerieBlack,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 10,
    paddingHorizontal: 15,
    paddingBottom: 15,
  },
  content: { flex: 1, marginLeft: 25 },
})
