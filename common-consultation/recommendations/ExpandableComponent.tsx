/*
 * Shows a panel with a header that unfolds and folds up the line of what a product is good for.
 * Whether it is open is kept in the component itself, so each panel opens on its own and starts
 * folded up. The line is the same ConcernLine that the band over a card uses.
 */
import { Icon } from '@qv/mobile-ui/icons/Icon'
import { IconName } from '@qv/mobile-ui/icons/iconMap'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useState } from 'react'
import { LayoutAnimation, Pressable, StyleSheet, Text, View } from 'react-native'
import { ConcernLine } from './ConcernBand'
import type { RecommendationTexts } from './SkinRecommendations'

type Props = {
  /**
   * Where it is missing, null or empty, the shared text "Good for" stands in the header.
   */
  title?: string | null
  /** The names of what the product is good for */
  concerns: string
  texts?: RecommendationTexts
  /** The test identifier of each part */
  nameOf: (part: '' | 'text-' | 'concerns-') => string
}

/** Below a card: what the product is good for, folded up until somebody wants to know */
export function ExpandableComponent({ title, concerns, texts, nameOf }: Props) {
  const goodFor = useSharedText('goodFor', 'Good for')
  const [isOpen, setIsOpen] = useState(false)
  // The animation has to be set up before the state changes, because it applies to the next
  // layout. The other way round, the panel could jump open without it.
  function toggle() {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut)
    setIsOpen(!isOpen)
  }
  // While folded up, the content is not rendered at all, so it takes no room and screen readers do
  // not find it.
  return (
    <View style={styles.panel}>
      <Pressable
        accessibilityRole="button"
        aria-expanded={isOpen}
        onPress={toggle}
        style={styles.header}
        {...accessibility(nameOf(''))}
      >
        <Text style={styles.title} {...accessibility(nameOf('text-'))}>
          {title || goodFor}
        </Text>
        <Icon iconName={isOpen ? IconName.SUBTRACT : IconName.PLUS} />
      </Pressable>
      {isOpen && (
        <View style={styles.content}>
          <ConcernLine text={concerns} texts={texts} {...accessibility(nameOf('concerns-'))} />
        </View>
      )}
    </View>
  )
}

/**
 * The hidden overflow keeps the content within the panel while its height is animated.
 */
const styles = StyleSheet.create({
  panel: { overflow: 'hidden', backgroundColor: colors.accentAA10 },
  header: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 8,
  },
  title: { ...textStyles.bodySmallBold, flex: 1, color: colors.primaryBlack },
  content: { paddingHorizontal: 12, paddingBottom: 12 },
})
