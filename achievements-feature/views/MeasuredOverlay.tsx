import { ImageOverlay, type ImageOverlayType } from '@qv/mobile-ui/imageOverlay/ImageOverlay'
import { useEffect, useState } from 'react'
import { Image, View } from 'react-native'

type Props = { background?: string; overlays: ImageOverlayType[] }

/** A map in the shape of its background picture; a square until that has come. */
export function MeasuredOverlay({ background, overlays }: Props) {
  const [aspectRatio, setAspectRatio] = useState(1)
  useEffect(() => {
    if (!background) return
    let isCurrent = true
    const measured = (width: number, height: number) => {
      if (isCurrent && width > 0 && height > 0) setAspectRatio(width / height)
    }
    // Without its size it keeps the last shape.
    Image.getSize(background, measured, () => {})
    return () => {
      isCurrent = false
    }
  }, [background])
  if (!background) return <View style={{ width: '100%', aspectRatio }} />
  return (
    <ImageOverlay backgroundImageUrl={background} aspectRatio={aspectRatio} overlays={overlays} />
  )
}
