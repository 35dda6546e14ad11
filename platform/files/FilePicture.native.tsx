import { Image } from 'expo-image'
import type { FilePictureProps } from './contract'
import { fileAddress } from './paths'

export const FilePicture = ({ address, ...props }: FilePictureProps) => (
  <Image
    source={{ uri: address.startsWith('/') ? fileAddress(address) : address }}
    recyclingKey={address}
    {...props}
  />
)
