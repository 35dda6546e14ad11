/*
 * Draws one slide: a picture that fills it, a darkening layer, the texts, and a footer that holds
 * the link when navData names a route. The texts are held back until the picture has loaded, has
 * failed or has used up its time; these three set the same flag, which never returns to false. The
 * position of the texts decides how the picture is darkened.
 */
import type { RootRoutes } from '@pelto/navigation/rootRoutes'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { fontFamily, textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { pictureSource } from '@qv/services/content/picture'
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { Image } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { useEffect, useState } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import type { NavData, SlideContent } from './onBoardingPage'

/**
 * Both the height of the fade and its negative top, so that it ends where the dark area starts: at
 * the upper edge of the texts.
 */
const fadeHeight = 140
/** Texts wait for their picture, but not for one that never comes. */
const patienceMs = 3000
/**
 * The same grey at opacity 0 and 0.7, so the gradient changes in opacity alone. It ends in the
 * very colour of the solid area below it, which leaves no edge between the two.
 */
const [clear, dark] = ['rgba(37, 37, 37, 0)', 'rgba(37, 37, 37, 0.7)'] as const

type Props = {
  item: SlideContent
  /**
   * Position in the whole carousel, from 0; used for the accessibility labels.
   */
  itemKey: number
  /** Empty on pages out of view: the keyboard's focus would reach their links, and turn the pages. */
  navData: NavData
  onContinue: () => void
}

export function Slide({ item, itemKey, navData, onContinue }: Props) {
  const navigation = useNavigation<NavigationProp<RootRoutes>>()
  const { title, information, text_position = 'flex-end', imageConnection } = item
  const source = pictureSource(imageConnection)
  // Without a picture there is nothing to wait for, so the texts show from the first render.
  const [pictureEnded, setPictureEnded] = useState(!source)
  // Counts from mounting. The cleanup stops the timer when the slide goes away; if it fires after
  // the picture has loaded, nothing changes, as the flag is already true.
  useEffect(() => {
    const timer = setTimeout(() => setPictureEnded(true), patienceMs)
    return () => clearTimeout(timer)
  }, [])
  const { cta, continue_label } = navData
  // Texts at the bottom bring their own fade and dark area, which appear together with them. At
  // another position the whole picture is darkened, even before the texts show.
  const textsBelow = text_position === 'flex-end'

  return (
    <View style={styles.slide} {...accessibility(`slide-container-${itemKey}`)}>
      <Image
        source={source}
        contentFit="cover"
        accessibilityLabel=""
        style={StyleSheet.absoluteFill}
        onLoad={() => setPictureEnded(true)}
        onError={() => setPictureEnded(true)}
        {...accessibility(`slide-image-${itemKey}`)}
      />
      {!textsBelow && <View style={styles.allDark} />}
      <View style={[styles.texts, { justifyContent: text_position }]}>
        {pictureEnded && (
          <View {...accessibility('slide-title-container')}>
            {textsBelow && <LinearGradient colors={[clear, dark]} style={styles.fade} />}
            {textsBelow && <View style={styles.dark} />}
            <Heading style={styles.title} {...accessibility(`slide-title-${itemKey}`)}>
              {title}
            </Heading>
            <ContentText style={styles.information} {...accessibility(`slide-desc-${itemKey}`)}>
              {information}
            </ContentText>
          </View>
        )}
      </View>
      <View style={styles.footer}>
        <LinearGradient colors={[clear, colors.primaryBlack]} style={StyleSheet.absoluteFill} />
        {cta && (
          <Pressable
            accessibilityRole="button"
            style={styles.button}
            onPress={() => {
              // Comes first, so that the introduction is recorded as seen before the next screen
              // opens.
              onContinue()
              // The cast is for the type checker. At run time the name is cta itself, which
              // readIntroduction has matched to a known route or set to PreSignIn.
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

/**
 * The -28 at the sides cancels the padding of 28 around the texts, so that the shading reaches the
 * slide's edges.
 */
const styles = StyleSheet.create({
  slide: { flex: 1, overflow: 'hidden', backgroundColor: colors.primaryN70 },
  // White texts must read on any picture: dark from the texts down, or all of it.
  fade: { position: 'absolute', top: -fadeHeight, left: -28, right: -28, height: fadeHeight },
  dark: {
    position: 'absolute',
    top: 0,
    left: -28,
    right: -28,
    // Down to the slide's edge, which cuts it off
    bottom: -500,
    backgroundColor: dark,
  },
  allDark: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(37, 37, 37, 0.5)' },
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
  footer: {
    height: '17.5%',
    minHeight: 104,
    justifyContent: 'center',
    alignItems: 'center',
    // The dots stand there.
    paddingBottom: 28,
    paddingHorizontal: 28,
  },
  button: {
    minHeight: 48,
    justifyContent: 'center',
    paddingVertical: 12,
    paddingHorizontal: 32,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.white,
  },
  label: { ...textStyles.button, color: colors.white },
})
