import { accessibility } from '@pelto/services/accessibility'
import { textStyles } from '@qv/mobile-ui'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { lookOf } from '../carousel/look'
import { PictureWithShade } from '../carousel/PictureWithShade'
import { type BannerTarget, useOpenBanner } from './useOpenBanner'

export { BannerCardType } from './chooseBanners'
export const BannerTheme = { DARK: 'dark', LIGHT: 'light' } as const

type Props = BannerTarget & {
  testID?: string
  alignLeft?: boolean
  showOverlay?: boolean
  theme?: string | null
  /** The small line above the title */
  name?: string
  title?: string
  backgroundSrc?: string
  buttonText?: string
}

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
        showShade={showOverlay}
        left={alignLeft}
        // On a narrow phone the free side, so that no face lies under the texts.
        position={alignLeft ? 'left' : 'right'}
      />
      <View
        style={[styles.content, { alignSelf: alignLeft ? 'flex-start' : 'flex-end' }]}
        {...accessibility('banner-content-container')}
      >
        <Text style={[styles.name, { color: look.text }]} {...accessibility('banner-name')}>
          {name}
        </Text>
        <Text
          numberOfLines={2}
          accessibilityRole="header"
          style={[styles.title, { color: look.text }]}
          {...accessibility('banner-title')}
        >
          {title}
        </Text>
        <Pressable
          accessibilityRole="button"
          onPress={open}
          style={[styles.button, { backgroundColor: look.button }]}
          {...accessibility('banner-button')}
        >
          <Text numberOfLines={1} style={[styles.label, { color: look.label }]}>
            {buttonText}
          </Text>
        </Pressable>
      </View>
    </View>
  )
}

export const styles = StyleSheet.create({
  banner: { flex: 1, justifyContent: 'flex-end', overflow: 'hidden' },
  content: { maxWidth: '80%', margin: 40, marginBottom: 50 },
  name: { ...textStyles.titleSmall, maxWidth: 200 },
  title: { ...textStyles.headlineMedium_H5, maxWidth: 200, marginTop: 12 },
  button: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    height: 44,
    minWidth: 200,
    marginTop: 24,
    paddingHorizontal: 12,
    borderRadius: 4,
  },
  label: textStyles.labelSmall,
})
