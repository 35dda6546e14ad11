import { Text, type TextProps } from 'react-native'

type Props = TextProps & { onPress: () => void }

/** A link within a text. */
export const InlineLink = (props: Props) => <Text accessibilityRole="link" {...props} />
