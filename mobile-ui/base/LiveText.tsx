import type { TextProps } from 'react-native'
import { ContentText } from './ContentText'
import { useAnnounced, useLive } from './useAnnounced'

type Props = Omit<TextProps, 'children'> & { children: string | undefined }

/** A text that screen readers say whenever it changes, such as a number between two buttons. */
export const LiveText = (props: Props) => <ContentText {...useLive(props.children)} {...props} />

/** A message that screen readers say when it appears. */
export function AlertText(props: Props) {
  useAnnounced(props.children)
  return <ContentText role="alert" {...props} />
}
