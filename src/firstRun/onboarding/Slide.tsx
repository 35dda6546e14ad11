/*
 * Shows one onboarding slide: a picture filling the page, a shade over it, the texts, and a footer
 * that may hold a button. The text position drives both the column's alignment and the choice of
 * shade, so the dark part lies behind the words. Texts wait until the picture has loaded or
 * failed, and the button depends on the navigation data passed in.
 */
import { accessibility } from '@pelto/accessibility'
import type { RootRoutes } from '@pelto/navigation/routes'
import { type Picture, pictureSource } from '@pelto/pageContent/picture'
import { colors, fontFamily } from '@qv/mobile-ui'
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { Image } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { useState } from 'react'
import { Pressable, StyleSheet, Text, View, type ViewStyle } from 'react-native'

export type SlideContent = {
  title: string
  information: string
  /** Where the texts sit over the picture, as the alignment of its column. */
  text_position: ViewStyle['justifyContent']
  imageConnection: Picture
}

/** Where the slides lead, and what the ways there are called. */
export type NavData = {
  skip_label?: string
  continue_label?: string
  /**
   * Without it the slide has no button, whatever the labels say.
   */
  cta?: keyof RootRoutes
}

/**
 * Takes an opacity from 0 to 1 of one dark grey, so 0.75 hides much of the picture and 0.05 hardly
 * any.
 */
const shade = (alpha: number) => `rgba(37, 37, 37, ${alpha})`

/** Darkens the picture, from top to bottom, where the white texts are: they must read on any. */
const shades = {
  'flex-start': [shade(0.75), shade(0.05)],
  center: [shade(0.5), shade(0.5)],
  'flex-end': [shade(0.05), shade(0.75)],
} as const

type Props = {
  item: SlideContent
  /**
   * Goes into the accessibility names, which tell the slides apart: key 2 gives "slide-title-2".
   */
  itemKey: number
  /** Empty until the last page shows. */
  navData: NavData
  onContinue: () => void
}

export function Slide({ item, itemKey, navData, onContinue }: Props) {
  const navigation = useNavigation<NavigationProp<RootRoutes>>()
  const { title, information, text_position, imageConnection } = item
  const source = pictureSource(imageConnection)
  // Without a source there is no load to wait for, so the texts show at once. Otherwise both
  // onLoad and onError set this, and a broken picture cannot keep the texts hidden.
  const [pictureEnded, setPictureEnded] = useState(!source)
  const { cta, continue_label } = navData

  // Layers are drawn in order: picture, shade, then texts and footer. The shade changes only
  // between 30% and 65% of the height; above and below, its end colours stay constant. A position
  // without a shade of its own, such as "space-between", gets the even one of "center", though the
  // column still uses the position itself.
  return (
    <View style={styles.slide} {...accessibility(`slide-container-${itemKey}`)}>
      <Image
        source={source}
        contentFit="cover"
        style={StyleSheet.absoluteFill}
        onLoad={() => setPictureEnded(true)}
        onError={() => setPictureEnded(true)}
        {...accessibility(`slide-image-${itemKey}`)}
      />
      <LinearGradient
        colors={shades[text_position as keyof typeof shades] ?? shades.center}
        locations={[0.3, 0.65]}
        style={StyleSheet.absoluteFill}
      />
      <View style={[styles.texts, { justifyContent: text_position }]}>
        {pictureEnded && (
          <View {...accessibility('slide-title-container')}>
            <Text
              accessibilityRole="header"
              style={styles.title}
              {...accessibility(`slide-title-${itemKey}`)}
            >
              {title}
            </Text>
            <Text style={styles.information} {...accessibility(`slide-desc-${itemKey}`)}>
              {information}
            </Text>
          </View>
        )}
      </View>
      <View style={styles.footer}>
        {cta && (
          <Pressable
            accessibilityRole="button"
            style={styles.button}
            onPress={() => {
              // Runs before the navigation, so whatever the parent does on continuing has been
              // started when the next page is requested.
              onContinue()
              // The cast only satisfies the types, which want one known route; the value passed is
              // still cta.
              navigation.navigate(cta as 'PreSignIn')
            }}
            {...accessibility(`slide-get-started-button-${itemKey}`)}
          >
            <Text style={styles.label} {...accessibility('slide-continue-label')}>
              {continue_label}
            </Text>
          </Pressable>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  slide: { flex: 1, backgroundColor: colors.primaryN70 },
  texts: { flex: 1, paddingTop: 72, paddingHorizontal: 28 },
  title: {
    fontFamily: fontFamily.regular,
    fontSize: 26,
    lineHeight: 29,
    textAlign: 'center',
    color: colors.white,
  },
  information: {
    marginTop: 12,
    fontFamily: fontFamily.light,
    fontSize: 15,
    lineHeight: 22,
    textAlign: 'center',
    color: colors.white,
  },
  // As high on every slide, so that the texts stand still when the link appears.
  footer: { minHeight: 148, justifyContent: 'center', alignItems: 'center', paddingHorizontal: 28 },
  button: {
    minHeight: 48,
    justifyContent: 'center',
    paddingVertical: 12,
    paddingHorizontal: 32,
    borderWidth: 1,
    borderColor: colors.white,
  },
  label: {
    fontFamily: fontFamily.bold,
    fontSize: 14,
    lineHeight: 18,
    letterSpacing: 0.5,
    textAlign: 'center',
    textTransform: 'uppercase',
    color: colors.white,
  },
})
