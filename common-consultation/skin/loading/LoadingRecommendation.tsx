import { Lottie } from '@qv/platform/lottie'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useEffect, useEffectEvent } from 'react'
import { StyleSheet, View } from 'react-native'
import { bouncyLoading } from './bouncyLoading'
import { FadeText } from './FadeText'
import { productFade } from './productFade'

type Props = {
  /** Shown in turn; undefined until they are known */
  loadingText: (string | null)[] | null | undefined
  /** Told true at once, and false when the last text has been shown long enough */
  setShowingLoading: (isShowing: boolean) => void
}

/** What there is to see and to read while products are chosen for somebody */
export function LoadingRecommendation({ loadingText, setShowingLoading }: Props) {
  const begin = useEffectEvent(() => setShowingLoading(true))
  useEffect(() => begin(), [])
  // Without a last text, nothing would end it.
  const texts = loadingText?.length === 0 ? [''] : (loadingText ?? [])
  return (
    <View style={styles.page} {...accessibility('recommendation-loading')}>
      <Lottie repeats animation={productFade} speed={0.6} style={styles.product} />
      <Lottie
        repeats
        isEssential
        animation={bouncyLoading}
        accessible
        role="progressbar"
        aria-label={useSharedText('loading', 'Loading')}
        style={styles.squares}
      />
      {texts.map((text, index) => (
        <FadeText
          // biome-ignore lint/suspicious/noArrayIndexKey: the texts keep their places
          key={index}
          text={text ?? ''}
          delay={index * 2450}
          isLast={index === texts.length - 1}
          showDuration={950}
          onFinish={() => setShowingLoading(false)}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  product: { position: 'absolute', top: '23%', width: 120, height: 120 },
  squares: { width: 225, height: 225 },
})
