import { Text, type TextProps } from 'react-native'

/** A text, of one line by default, that gets smaller letters where they would not hold it. */
export const FittingText = ({ fits, ...props }: TextProps & { fits: boolean }) => (
  <Text numberOfLines={1} adjustsFontSizeToFit={fits} {...props} />
)
