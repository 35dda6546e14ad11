import { useContext } from 'react'
import type { TextProps } from 'react-native'
import { DialogContext } from '../overlay/dialog'
import { ContentText } from './ContentText'

type Props = TextProps & {
  /** 1 is the page's title, which stands in its header; 3 lies within a part that has a heading. */
  level?: 1 | 2 | 3
}

/** A heading, for screen readers too; an empty one takes no room. In a dialog it also names that. */
export function Heading({ level = 2, ...props }: Props) {
  const dialog = useContext(DialogContext)
  const id = level === 2 ? dialog?.titleId : undefined
  return <ContentText role="heading" aria-level={level} id={id} {...props} />
}
