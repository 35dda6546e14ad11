/*
 * Draws a white card with an optional picture, a text and whatever children it is given, one below
 * the other. The devices screen shows it when the list is empty and passes the pairing button as
 * the child, so this component knows nothing about pairing.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

type Props = { picture?: Picture; text?: string; children: ReactNode }

/** What stands in place of the list, with the way to a first device. */
export function NoDevices({ picture, text, children }: Props) {
  // Without a source the image is left out altogether. Its style fixes a width and a square shape,
  // so an image with nothing to show would still leave a gap above the text.
  const source = pictureSource(picture)
  return (
    <View style={styles.card}>
      {source && (
        <Image
          source={source}
          contentFit="contain"
          style={styles.picture}
          {...accessibility('devices-intro-icon')}
        />
      )}
      <ContentText style={styles.text} {...accessibility('devices-intro-description')}>
        {text}
      </ContentText>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    gap: 20,
    paddingVertical: 32,
    paddingHorizontal: 20,
    alignItems: 'center',
    backgroundColor: colors.white,
  },
  picture: { width: '33%', aspectRatio: 1 },
  text: { ...textStyles.bodyLarge, textAlign: 'center', color: colors.primaryBlack },
})
