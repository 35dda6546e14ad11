import { Image, type ImageProps, type ImageStyle } from 'expo-image'
import type { StyleProp } from 'react-native'

type Props = Pick<ImageProps, 'source' | 'contentFit'> & {
  /** Over the default, 200 by 200 in the middle */
  imageStyles?: StyleProp<ImageStyle>
}

/** A plain picture of the search parts. */
export const PS_Image = ({ imageStyles, ...props }: Props) => (
  <Image style={[{ width: 200, height: 200, alignSelf: 'center' }, imageStyles]} {...props} />
)
