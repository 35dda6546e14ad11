import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { Image } from 'expo-image'
import { StyleSheet, useWindowDimensions, View } from 'react-native'

type Props = {
  title?: string
  subtitle?: string
  pictureUrl?: string
  /** The whole picture, instead of a square of it */
  isWhole?: boolean
}

/** Shown while the service works out what a run was worth. */
export function ScorePanel({ title, subtitle, pictureUrl, isWhole = false }: Props) {
  const { width } = useWindowDimensions()
  return (
    <View style={styles.panel}>
      <Heading style={styles.title}>{title}</Heading>
      <ContentText style={styles.subtitle}>{subtitle}</ContentText>
      <Image
        source={pictureUrl ? { uri: pictureUrl } : undefined}
        contentFit={isWhole ? 'contain' : 'cover'}
        style={{ width: width * 0.4, height: width * 0.4 }}
      />
    </View>
  )
}

const centred = { color: colors.primaryBlack, textAlign: 'center' } as const

const styles = StyleSheet.create({
  panel: { alignItems: 'center', margin: 30 },
  title: { ...textStyles.bodyLargeBold, ...centred, marginBottom: 12 },
  subtitle: { ...textStyles.bodyLarge, ...centred },
})
