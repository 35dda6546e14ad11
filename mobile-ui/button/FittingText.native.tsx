import { Text, type TextProps } from 'react-native'

/** A text of one line that gets smaller letters where it would not fit. */
export const FittingText = ({ fits, ...props }: TextProps & { fits: boolean }) => (
  <Text numberOfLines={1} adjustsFontSizeToFit={fits} {...props} />
)
