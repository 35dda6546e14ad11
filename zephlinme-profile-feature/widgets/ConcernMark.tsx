import { vectorIcon } from '@qv/mobile-ui/icons/vectorIcon'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { View, type ViewProps } from 'react-native'
import { themes } from './themes'

const Star = vectorIcon({
  solid:
    'M2 12a10 10 0 1 1 20 0 10 10 0 1 1-20 0ZM12 5.75l1.75 4.5 4.5 1.75-4.5 1.75-1.75 4.5-1.75-4.5L5.75 12l4.5-1.75Z',
})

type Props = Pick<ViewProps, 'testID' | 'accessible' | 'accessibilityLabel'> & {
  size: number
  /** Beside a text that says what it means */
  isSilent?: boolean
}

/** Marks what the answers and the photo speak for, among the concerns of a skin. */
export function ConcernMark({ size, isSilent = false, ...identity }: Props) {
  const suggested = useSharedText('suggested', 'Suggested')
  return (
    <View
      {...(isSilent ? { 'aria-hidden': true } : { role: 'img', 'aria-label': suggested })}
      {...identity}
    >
      <Star size={size} color={themes.skin_consultation.option.checkIconColor} />
    </View>
  )
}
