/*
 * Draws a bar with a category's name and, when onBack is given, an arrow that calls it. It keeps
 * no state; the caller decides what going back means.
 */
import { accessibility } from '@qv/mobile-ui/accessibility'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { StyleSheet, View } from 'react-native'
import { FontFamily } from '../look/FontFamily'
import { searchColors } from '../look/searchTheme'

type Props = {
  name: string
  /** Back to what the category lies in */
  onBack?: () => void
  isLightTheme?: boolean
}

/** Stands over what a category holds. */
export function CategoryHeader({ name, onBack, isLightTheme }: Props) {
  const colors = searchColors(isLightTheme)
  return (
    <View style={[styles.header, { backgroundColor: colors.accordionBack }]}>
      {onBack && <BackArrow pressHandler={onBack} iconTint={colors.black} />}
      <Heading
        style={[styles.title, { color: colors.primaryText }]}
        {...accessibility('category-text')}
      >
        {name}
      </Heading>
    </View>
  )
}

/**
 * The capitals come from the style, so the name itself stays as it was passed. flexShrink lets a
 * long name wrap beside the arrow instead of pushing past the edge.
 */
const styles = StyleSheet.create({
  header: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 15,
  },
  title: {
    flexShrink: 1,
    textTransform: 'uppercase',
    fontFamily: FontFamily.primary_bold,
    fontSize: 16,
    lineHeight: 24,
  },
})
