/*
 * Shows a picture across the full width, cropped to a share of the window's height, or nothing
 * when there is no source.
 */
import { accessibility } from '@qv/services/accessibility'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { useWindowDimensions } from 'react-native'

/** Above the text of a section's first page */
export function LandingPicture({ picture }: { picture: Picture | undefined }) {
  // A window 800 points high gives a picture of 0.34 * 800 = 272 points.
  const { height } = useWindowDimensions()
  const source = pictureSource(picture)
  if (!source) return null
  return (
    <Image
      source={source}
      contentFit="cover"
      accessibilityLabel=""
      style={{ width: '100%', height: 0.34 * height }}
      {...accessibility('common-question-landing-image')}
    />
  )
}
