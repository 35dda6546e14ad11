import { Image } from 'expo-image'
import { Image as PlainImage } from 'react-native'
import type { FilePictureProps } from './contract'
import { fileAddress } from './paths'

export function FilePicture({ address, isCaptured, ...props }: FilePictureProps) {
  const uri = address.startsWith('/') ? fileAddress(address) : address
  if (!isCaptured) return <Image source={{ uri }} recyclingKey={address} {...props} />
  // Android keeps the other one's pictures where only the screen can draw them.
  const { contentFit, allowDownscaling, style, testID, accessible, accessibilityLabel } = props
  return (
    <PlainImage
      source={{ uri }}
      resizeMode={contentFit === 'contain' ? 'contain' : 'cover'}
      resizeMethod={allowDownscaling === false ? 'scale' : 'auto'}
      style={style}
      {...{ testID, accessible, accessibilityLabel }}
    />
  )
}
