import type { DeviceColors } from '@qv/device-records/palette/deviceColors'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

type Props = {
  /** Its test identifier */
  label: string
  headline?: string
  /** Until it has come, and where there is none, the device's colours are to be seen. */
  background?: Picture
  deviceColors: DeviceColors
  foot: ReactNode
  children: ReactNode
}

/** The frame of each part of the introduction */
export const OnboardingSlide = ({
  label,
  headline,
  background,
  deviceColors,
  foot,
  children,
}: Props) => (
  <LinearGradient
    colors={[deviceColors.gradientLight, deviceColors.gradientDark]}
    style={styles.page}
  >
    <Image
      source={pictureSource(background)}
      contentFit="cover"
      contentPosition="top"
      // Keeps browsers from dragging the picture in place of the slide
      pointerEvents="none"
      style={StyleSheet.absoluteFill}
    />
    <SafeArea edges={['top']} style={styles.page} {...accessibility(label)}>
      <View style={styles.head}>
        <Heading level={1} style={styles.headline}>
          {headline}
        </Heading>
      </View>
      <View style={styles.page}>{children}</View>
      {foot}
    </SafeArea>
  </LinearGradient>
)

const styles = StyleSheet.create({
  page: { flex: 1 },
  head: { paddingTop: 20, paddingBottom: 12, paddingHorizontal: 20 },
  headline: { ...textStyles.headlineLarge_H4, textAlign: 'center', color: colors.primaryBlack },
})
