import { File } from 'expo-file-system'
import { Image } from 'expo-image'
import { useEffect, useState } from 'react'
import { Image as PlainImage } from 'react-native'
import { phone } from '../phone'
import type { FilePictureProps } from './contract'
import { fileAddress } from './paths'

/**
 * A picture that is deleted shall be gone, so no copy of it may lie in a cache on the disk.
 *
 * On Android, `captureView` cannot copy what Expo's `Image` draws. On an iPhone that one alone draws a
 * picture sharply where it is zoomed.
 */
export function FilePicture({ address, isCaptured, ...props }: FilePictureProps) {
  const uri = address.startsWith('/') ? fileAddress(address) : address
  if (isCaptured && phone.platform === 'android')
    return <CapturedPicture address={uri} {...props} />
  return <Image source={{ uri }} recyclingKey={address} {...props} cachePolicy="none" />
}

/** Drawn by React Native */
function CapturedPicture({
  address,
  contentFit,
  allowDownscaling,
  style,
  testID,
  accessible,
  accessibilityLabel,
}: FilePictureProps) {
  const uri = useUncachedAddress(address)
  return (
    <PlainImage
      source={uri ? { uri } : undefined}
      resizeMode={contentFit === 'contain' ? 'contain' : 'cover'}
      resizeMethod={allowDownscaling === false ? 'scale' : 'auto'}
      style={style}
      {...{ testID, accessible, accessibilityLabel }}
    />
  )
}

/** React Native may cache a picture that it reads from a file, so it gets the data instead. */
function useUncachedAddress(address: string) {
  const isHanded = address.startsWith('file:')
  const [read, setRead] = useState<{ address: string; uri: string }>()
  useEffect(() => {
    if (!isHanded) return
    let isWanted = true
    const show = (content: string) =>
      isWanted && setRead({ address, uri: `data:image/jpeg;base64,${content}` })
    // Without a picture its place stays empty.
    new File(address).base64().then(show, () => {})
    return () => {
      isWanted = false
    }
  }, [address, isHanded])
  if (!isHanded) return address
  return read?.address === address ? read.uri : undefined
}
