/*
 * Draws a MarkedRow whose mark is a filled or an empty square; role and mark follow the spread and
 * so override a caller's own.
 */
import { Icon } from '@qv/mobile-ui/icons/Icon'
import { View } from 'react-native'
import { MarkedRow, type MarkedRowProps } from './MarkedRow'

export const Checkbox = (props: MarkedRowProps) => (
  <MarkedRow
    {...props}
    role="checkbox"
    mark={color => (
      <View testID="checkbox">
        <Icon
          iconName={props.selected ? 'CHECK_SQUARE_FILLED' : 'SQUARE_ICON'}
          size={24}
          color={color}
        />
      </View>
    )}
  />
)
