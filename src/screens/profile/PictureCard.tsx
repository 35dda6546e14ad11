/*
 * Draws a tool's card: a picture that fills a fixed height, with the title at the bottom. Dimming
 * fades the picture alone and gives the title another colour, so that it stays readable.
 */
import { colors, textStyles } from '@qv/mobile-ui'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'
import type { ProfileCardEntry } from './profilePage'

type Props = { item: ProfileCardEntry; isDimmed: boolean }

/**
 * The image comes first, so that the title is painted over it. Backdrop and dimmed title share one
 * colour, so they must not be used together: the title would vanish.
 */
export const PictureCard = ({ item, isDimmed }: Props) => (
  <View style={[styles.card, !isDimmed && styles.backdrop]}>
    <Image
      source={pictureSource(item.imageConnection)}
      contentFit="cover"
      transition={200}
      style={[StyleSheet.absoluteFill, isDimmed && styles.dimmed]}
    />
    <ContentText style={[styles.title, isDimmed && styles.onDimmed]}>{item.title}</ContentText>
  </View>
)

const styles = StyleSheet.create({
  card: { height: 120, justifyContent: 'flex-end', paddingVertical: 16, paddingHorizontal: 20 },
  // The white title can be read before the picture comes, and without one.
  backdrop: { backgroundColor: colors.neutral70 },
  dimmed: { opacity: 0.25 },
  title: { ...textStyles.headlineSmall_H6, color: colors.white },
  // White could not be read on the faded picture.
  onDimmed: { color: colors.neutral70 },
})
