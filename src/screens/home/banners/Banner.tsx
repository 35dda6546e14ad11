/*
 * Draws one banner: a picture behind, and above it a small line, a title and a button. The props
 * fall into two groups, the looks, which are taken out by name, and the rest, which becomes the
 * target for the hook that makes the press handler. The theme gives the texts and the button their
 * colours, and goes to the picture as well for its shade.
 */
import { textStyles } from '@qv/mobile-ui'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { FittingText } from '@qv/mobile-ui/button/FittingText'
import { accessibility } from '@qv/services/accessibility'
import { StyleSheet, View } from 'react-native'
import { lookOf } from '../carousel/look'
import { PictureWithShade } from '../carousel/PictureWithShade'
import { SlideButton } from '../carousel/SlideButton'
import { type BannerTarget, useOpenBanner } from './useOpenBanner'

export { BannerCardType } from './chooseBanners'
export const BannerTheme = { DARK: 'dark', LIGHT: 'light' } as const

/**
 * Whatever the function does not take out by name ends up in the target. A new prop for the looks
 * must therefore be named there too.
 */
type Props = BannerTarget & {
  testID?: string
  alignLeft?: boolean
  showOverlay?: boolean
  theme?: string
  /** The small line above the title */
  name?: string
  title?: string
  backgroundSrc?: string
  buttonText?: string
}

/**
 * The shade appears only when it is asked for and there is a name or a title to read on it; a
 * button alone gets none. An empty title leaves out the heading altogether, while the element for
 * the name is drawn either way.
 */
export function Banner({
  testID,
  alignLeft = false,
  showOverlay = false,
  theme,
  name,
  title,
  backgroundSrc,
  buttonText,
  ...target
}: Props) {
  const open = useOpenBanner(target)
  const look = lookOf(theme)
  return (
    <View testID={testID} style={styles.banner}>
      <PictureWithShade
        uri={backgroundSrc}
        theme={theme}
        showShade={Boolean(showOverlay && (name || title))}
        left={alignLeft}
        // On a narrow phone the free side, so that no face lies under the texts.
        position={alignLeft ? 'left' : 'right'}
      />
      <View
        style={[styles.content, { alignSelf: alignLeft ? 'flex-start' : 'flex-end' }]}
        {...accessibility('banner-content-container')}
      >
        <ContentText style={[styles.name, { color: look.text }]} {...accessibility('banner-name')}>
          {name}
        </ContentText>
        {title ? (
          <FittingText
            fits
            numberOfLines={2}
            role="heading"
            aria-level={2}
            style={[styles.title, { color: look.text }]}
            {...accessibility('banner-title')}
          >
            {title}
          </FittingText>
        ) : null}
        <SlideButton
          look={look}
          text={buttonText}
          onPress={open}
          style={styles.button}
          {...accessibility('banner-button')}
        />
      </View>
    </View>
  )
}

export const styles = StyleSheet.create({
  banner: { flex: 1, justifyContent: 'flex-end', overflow: 'hidden' },
  content: { maxWidth: '80%', margin: 40, marginBottom: 50 },
  name: { ...textStyles.titleSmall, maxWidth: 200 },
  title: { ...textStyles.headlineMedium_H5, maxWidth: 200, marginTop: 12 },
  button: { alignSelf: 'center', minWidth: 200, marginTop: 24, paddingHorizontal: 12 },
})
