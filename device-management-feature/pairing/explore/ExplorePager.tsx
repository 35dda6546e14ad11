/*
 * Shows views one at a time, with picture, dots and texts that scroll and a button that stays
 * below them. The number of the current page is kept here and given to both the pager and the
 * dots, so the two agree. A press on the button hands that view's destination to the caller;
 * nothing here navigates.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { PageDots } from '@qv/mobile-ui/pager/PageDots'
import { Pager } from '@qv/mobile-ui/pager/Pager'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { useState } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import type { ExploreView } from './deviceExplorePage'

type Props = {
  views: ExploreView[]
  /** Where the view's button leads */
  onChoose: (destination: string | undefined) => void
}

export function ExplorePager({ views, onChoose }: Props) {
  // Follows the window, so the picture gets a new height when the phone is turned.
  const { width } = useWindowDimensions()
  const [current, setCurrent] = useState(0)
  return (
    <Pager
      count={views.length}
      page={current}
      onTurn={setCurrent}
      renderPage={(index, height) => {
        // An index without a view still gives a page: empty texts, the word "Continue" and a
        // button that passes on undefined.
        const view = views[index] ?? {}
        // The smaller of two limits, so that the picture leaves room for the texts on low screens.
        // With a width of 390 and a page height of 600 it is min(325, 270) = 270; with a height of
        // 800 it is min(325, 360) = 325.
        const picture = { height: Math.min(width / 1.2, height * 0.45) }
        return (
          <>
            <ScrollView style={styles.fill}>
              {view.imageConnection && (
                <Image
                  source={pictureSource(view.imageConnection)}
                  contentFit="cover"
                  style={picture}
                />
              )}
              <View style={styles.dots}>
                <PageDots count={views.length} current={current} looks={dots} />
              </View>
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
          </>
        )
      }}
    />
  )
}

/**
 * Kept outside the component, so the dots get the same objects at each render.
 */
const dots = {
  current: { backgroundColor: colors.primaryBlack },
  other: { backgroundColor: colors.neutral50 },
}

/**
 * `fill` lets the scrolling part take the height that the foot leaves, which keeps the button in
 * view under long texts.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  dots: { marginTop: 20 },
  texts: { gap: 12, paddingVertical: 20, paddingHorizontal: 20 },
  headline: { ...textStyles.headlineLarge_H4, textAlign: 'center', color: colors.primaryBlack },
  action: { ...textStyles.bodyLargeBold, textAlign: 'center', color: colors.primaryBlack },
  instructions: { ...textStyles.bodyLarge, textAlign: 'center', color: colors.primaryBlack },
  foot: { paddingVertical: 12, paddingHorizontal: 20 },
})
