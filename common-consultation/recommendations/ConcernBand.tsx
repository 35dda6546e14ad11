/*
 * Shows what a product is good for as a short text behind an icon. ConcernBand puts the line on a
 * coloured band for the top of a card, while ConcernLine can also stand alone where another
 * component brings its own background. The icon comes from the recommendation settings or else
 * from the editors' texts.
 */
import { colors } from '@qv/mobile-ui/tokens/colors'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { useContext } from 'react'
import { StyleSheet, Text, type TextProps, View } from 'react-native'
import { NamedIcon } from './NamedIcon'
import { RecommendationSettingsContext } from './recommendationSettings'
import type { RecommendationTexts } from './SkinRecommendations'

/**
 * Exported so that a card without a band can leave a space of the same height.
 */
export const bandHeight = 44

type Props = {
  /** The names of what the product is good for */
  text: string
  texts: RecommendationTexts | undefined
}

/** What a product is good for, over its card */
export function ConcernBand(props: Props) {
  // Japanese text may make the band higher; elsewhere the height is fixed, so that cards side by
  // side stay in line.
  const isJapanese = getLocalization(LocalizationFormat.CONTENT_STACK) === 'JP-ja'
  return (
    <View style={[styles.band, isJapanese ? styles.growing : styles.fixed]}>
      <ConcernLine {...props} />
    </View>
  )
}

/** The same behind its icon alone */
export function ConcernLine({ text, texts, ...identity }: Props & TextProps) {
  // The remaining text props are spread after the line's own style, so a style passed in here
  // would replace it and not add to it.
  const { icons } = useContext(RecommendationSettingsContext)
  const goodFor = useSharedText('goodFor', 'Good for')
  return (
    <View style={styles.line}>
      <NamedIcon name={goodFor} size={20} icon={icons?.goal} picture={texts?.goal_iconConnection} />
      <Text numberOfLines={3} style={styles.text} {...identity}>
        {text}
      </Text>
    </View>
  )
}

/**
 * Three lines of 14 make 42, which leaves 2 of the band's 44.
 */
const styles = StyleSheet.create({
  band: { justifyContent: 'center', paddingHorizontal: 12, backgroundColor: colors.accentAA10 },
  fixed: { height: bandHeight },
  growing: { minHeight: bandHeight },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  // Three lines fit into the band.
  text: {
    flex: 1,
    fontFamily: fontFamily.regular,
    fontSize: 12,
    lineHeight: 14,
    color: colors.primaryBlack,
  },
})
