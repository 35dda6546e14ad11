/*
 * Draws a titled section whose header opens and closes its content. Whether it is open is kept in
 * the component itself, so neither the page nor a neighbouring section can switch it. Without a
 * way to close it, the header is a plain view with no chevron.
 */
import { ChevronDownIcon } from '@qv/mobile-ui/icons/arrowIcons'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { type ReactNode, useState } from 'react'
import { LayoutAnimation, StyleSheet, TouchableOpacity, View } from 'react-native'
import { DRALM_Text } from '../look/DRALM_Text'
import { type SectionName, useLook } from '../look/LookContext'

type Props = {
  title: string
  children: ReactNode
  /** Its host may change how it looks under this name. */
  name?: SectionName
  /** Without a way to close it */
  alwaysOpen?: boolean
}

/** A section of the page, which shows its content after a press on its title. */
export function Accordion({ title, children, name, alwaysOpen = false }: Props) {
  // `alwaysOpen` is read here on the first render only; a later change affects the header but not
  // this state.
  const [isOpen, setIsOpen] = useState(alwaysOpen)
  const { colors, custom } = useLook()
  // The name becomes part of two style keys: `usage` leads to `usageAccordionLabelStyle` here and
  // to `usageAccordionStyle` on the section.
  const heading = (
    <DRALM_Text text={title} look={name && `${name}AccordionLabelStyle`} style={styles.title} />
  )
  const header = [styles.header, { backgroundColor: colors.background }]
  const toggle = () => {
    // Has to come before the state changes, as it animates the next layout only.
    LayoutAnimation.configureNext(LayoutAnimation.Presets.linear)
    setIsOpen(!isOpen)
  }
  // The host's style stands last and so wins over the theme's colours. Closing unmounts the
  // children, so any state inside them starts anew at the next opening.
  return (
    <View
      style={[
        styles.section,
        { backgroundColor: colors.accordion, borderColor: colors.valueBack },
        name && custom[`${name}AccordionStyle`],
      ]}
    >
      <View role="heading" aria-level={2}>
        {alwaysOpen ? (
          <View style={header}>{heading}</View>
        ) : (
          <TouchableOpacity
            accessibilityRole="button"
            aria-expanded={isOpen}
            activeOpacity={0.7}
            onPress={toggle}
            style={header}
          >
            {heading}
            <ChevronDownIcon
              size={20}
              color={colors.primaryText}
              style={isOpen ? styles.up : undefined}
            />
          </TouchableOpacity>
        )}
      </View>
      {isOpen && <View style={styles.body}>{children}</View>}
    </View>
  )
}

const styles = StyleSheet.create({
  section: { borderTopWidth: 1 },
  header: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  title: { flexShrink: 1, fontFamily: fontFamily.bold },
  up: { transform: [{ rotate: '180deg' }] },
  body: { gap: 16, padding: 16 },
})
