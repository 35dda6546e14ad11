/*
 * Shows a title, a subtitle and a picture during a wait, and offers a way out once the wait gets
 * long. A timer started at mount sets one flag, and the button needs both that flag and an
 * `onSkip` from the caller.
 */
import { PanelButtons } from '@qv/mobile-ui/alerts/PanelButtons'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { Image } from 'expo-image'
import { useEffect, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'

type Props = {
  title?: string
  subtitle?: string
  pictureUrl?: string
  /** The whole picture, instead of a square of it */
  isWhole?: boolean
  /** Goes on without the score; offered after `longMs` */
  onSkip?: () => void
}

const longMs = 4000

/** Shown while the service works out what a run was worth. */
export function ScorePanel({ title, subtitle, pictureUrl, isWhole = false, onSkip }: Props) {
  const { width } = useWindowDimensions()
  const skip = useSharedText('goOnWithoutResult', 'Go on without it')
  // Never goes back to false, so a panel that is to wait afresh has to be mounted anew.
  const [isLong, setLong] = useState(false)
  // Runs once per mount, whether or not there is an `onSkip`; one that is passed after 4 seconds
  // therefore shows its button at once. The cleanup stops the timer when the panel goes sooner.
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), longMs)
    return () => clearTimeout(timer)
  }, [])

  // The picture is a square of 40 percent of the window's width, such as 156 for 390. The foot is
  // there from the start if skipping is possible, so the panel does not jump when the button
  // appears.
  return (
    <View style={styles.panel}>
      <Heading style={styles.title}>{title}</Heading>
      <ContentText style={styles.subtitle}>{subtitle}</ContentText>
      <Image
        source={pictureUrl ? { uri: pictureUrl } : undefined}
        contentFit={isWhole ? 'contain' : 'cover'}
        style={{ width: width * 0.4, height: width * 0.4 }}
      />
      {onSkip && (
        <View style={styles.foot}>
          {isLong && (
            <PanelButtons
              buttons={[{ text: skip, variant: 'outlined', isCancel: true, onButtonPress: onSkip }]}
            />
          )}
        </View>
      )}
    </View>
  )
}

const centred = { color: colors.primaryBlack, textAlign: 'center' } as const

const styles = StyleSheet.create({
  panel: { alignItems: 'center', margin: 30 },
  title: { ...textStyles.bodyLargeBold, ...centred, marginBottom: 12 },
  subtitle: { ...textStyles.bodyLarge, ...centred },
  // Keeps room for the button
  foot: { alignSelf: 'stretch', minHeight: 66 },
})
