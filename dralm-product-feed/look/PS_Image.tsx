import { Image, type ImageSourcePropType, type ImageStyle, type StyleProp } from 'react-native'

type Props = {
  source: ImageSourcePropType
  /** Over the default, 200 by 200 in the middle */
  imageStyles?: StyleProp<ImageStyle>
}

/** A plain picture of the search parts. */
export const PS_Image = ({ source, imageStyles }: Props) => (
  <Image source={source} style={[{ width: 200, height: 200, alignSelf: 'center' }, imageStyles]} />
)
