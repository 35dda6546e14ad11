import { ImageOverlay, type ImageOverlayType } from '@qv/mobile-ui/imageOverlay/ImageOverlay'
import { useImage } from 'expo-image'
import { View } from 'react-native'

type Props = { background?: string; overlays: ImageOverlayType[] }

/** A map in the shape of its background picture; a square until that has come. */
export function MeasuredOverlay({ background = '', overlays }: Props) {
  const picture = useImage(background, { maxWidth: 400, onError() {} })
  const aspectRatio = picture ? picture.width / picture.height : 1
  if (!background) return <View style={{ width: '100%', aspectRatio }} />
  return (
    // Screen readers skip the layers: there are dozens, and none has a text.
    <View aria-hidden>
      <ImageOverlay backgroundImageUrl={background} aspectRatio={aspectRatio} overlays={overlays} />
    </View>
  )
}
