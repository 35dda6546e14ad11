import { Text, type TextProps } from 'react-native'

type Props = TextProps & { onPress: () => void }

/** In a browser a text that can be pressed has no key for it. */
const pressedByKey = (onPress: () => void): object => ({
  onKeyDown: ({ key }: { key: string }) => key === 'Enter' && onPress(),
})

/** A link within a text. */
export const InlineLink = ({ onPress, ...props }: Props) => (
  <Text accessibilityRole="link" onPress={onPress} {...pressedByKey(onPress)} {...props} />
)
