import { Text, type TextProps } from 'react-native'

/** A text from the CMS; an empty one takes no room, nor do the margins of its style. */
export const ContentText = (props: TextProps) => (props.children ? <Text {...props} /> : null)
