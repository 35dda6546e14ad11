/*
 * Writes a tab's name on a single line, cut off with an ellipsis when it is too long, and heavier
 * while the tab is focused.
 */
import { fontFamily } from '@qv/mobile-ui'
import { type ColorValue, Text, type TextStyle } from 'react-native'

/**
 * Weight and font family change together, so neither contradicts the other.
 */
export const getTabLabelStyles = (focused: boolean, color: ColorValue): TextStyle => ({
  fontSize: 11,
  marginTop: 6,
  textAlign: 'center',
  color,
  ...(focused
    ? { fontWeight: '600', fontFamily: fontFamily.semiBold }
    : { fontWeight: '400', fontFamily: fontFamily.regular }),
})

type Props = { focused: boolean; color: ColorValue; text: string }

export const TabLabel = ({ focused, color, text }: Props) => (
  <Text numberOfLines={1} ellipsizeMode="tail" style={getTabLabelStyles(focused, color)}>
    {text}
  </Text>
)
