/*
 * Keeps one open flag that turns the chevron, mounts the content and is reported to screen
 * readers. The content exists only while open, so any state inside it is lost on closing.
 */
import { type ReactNode, useState } from 'react'
import { LayoutAnimation, Pressable, StyleSheet, View } from 'react-native'
import { Text } from '../base/themed'
import { Icon } from '../icons/Icon'
import { IconName } from '../icons/iconMap'
import { h5 } from '../tokens/typography'

/** Shows its content below its title after a press, and hides it after the next. */
export function Accordion({ title, children }: { title: string; children?: ReactNode }) {
  const [open, setOpen] = useState(false)
  const toggle = () => {
    // Applies to the next layout change only, so it comes before the state that causes one.
    LayoutAnimation.configureNext(LayoutAnimation.Presets.linear)
    setOpen(!open)
  }
  // The content lies inside the pressable as well, so a touch on it that nothing within handles
  // closes it.
  return (
    <Pressable
      accessibilityRole="button"
      aria-expanded={open}
      onPress={toggle}
      style={styles.accordion}
    >
      <View style={styles.header}>
        <Text style={h5}>{title}</Text>
        <Icon
          iconName={IconName.CHEVRON_RIGHT}
          size={16}
          strokeWidth={2}
          style={{ transform: [{ rotate: open ? '90deg' : '0deg' }] }}
        />
      </View>
      {open && children}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  accordion: { overflow: 'hidden', paddingVertical: 4, marginBottom: 5 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: '#f6f6f7',
    padding: 6,
    paddingHorizontal: 10,
  },
})
