import { pictureSource } from '@pelto/services/content/picture'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { dragByMouse } from '@qv/platform/mouseDrag'
import { Image } from 'expo-image'
import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import type { ExploreView } from './deviceExplorePage'

type Props = {
  views: ExploreView[]
  /** Where the view's button leads */
  onChoose: (destination: string | undefined) => void
}

/** One view at a time, as wide as the window. */
export function ExplorePager({ views, onChoose }: Props) {
  const { width } = useWindowDimensions()
  const [height, setHeight] = useState(0)
  const [place, setPlace] = useState(0)
  useEffect(dragByMouse, [])
  const picture = { height: Math.min(width / 1.2, height * 0.45) }

  return (
    <ScrollView
      horizontal
      pagingEnabled
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={50}
      // The arrow keys turn the pages of what has the focus.
      tabIndex={0}
      onScroll={({ nativeEvent }) => setPlace(Math.round(nativeEvent.contentOffset.x / width))}
      style={styles.fill}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      {views.map((view, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the views keep their order
        <View key={index} style={{ width, height }}>
          <ScrollView style={styles.fill}>
            {view.imageConnection && (
              <Image
                source={pictureSource(view.imageConnection)}
                contentFit="cover"
                style={picture}
              />
            )}
            <Dots count={views.length} current={place} />
            <View style={styles.texts}>
              <Heading style={styles.headline}>{view.headline}</Heading>
              <ContentText style={styles.action}>{view.action}</ContentText>
              <ContentText style={styles.instructions}>{view.instructions}</ContentText>
            </View>
          </ScrollView>
          <View style={styles.foot}>
            <QVButton
              block
              btnText={view.button_text || 'Continue'}
              onPress={() => onChoose(view.navigation)}
            />
          </View>
        </View>
      ))}
    </ScrollView>
  )
}

const Dots = ({ count, current }: { count: number; current: number }) => (
  <View style={styles.dots}>
    {count > 1 &&
      Array.from({ length: count }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
        <View key={index} style={[styles.dot, index === current && styles.currentDot]} />
      ))}
  </View>
)

const styles = StyleSheet.create({
  fill: { flex: 1 },
  dots: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 10,
    minHeight: 10,
    marginTop: 20,
  },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.neutral50 },
  currentDot: { backgroundColor: colors.primaryBlack },
  texts: { gap: 12, paddingVertical: 20, paddingHorizontal: 20 },
  headline: { ...textStyles.headlineLarge_H4, textAlign: 'center', color: colors.primaryBlack },
  action: { ...textStyles.bodyLargeBold, textAlign: 'center', color: colors.primaryBlack },
  instructions: { ...textStyles.bodyLarge, textAlign: 'center', color: colors.primaryBlack },
  foot: { paddingVertical: 12, paddingHorizontal: 20 },
})
