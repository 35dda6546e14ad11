/*
 * Draws a text in a View of its own, with a look picked from the theme's styles by `styleType`.
 * The caller's style comes later and wins.
 */
import { Text, type TextProps, View } from 'react-native'
import type { ErrorTheme } from './palettes'
import { STYLES } from './styles'

type Props = Omit<TextProps, 'children'> & {
  text?: string
  styleType?: 'primary' | 'secondary' | 'primaryMedium' | 'primarySmall' | 'primaryLarge'
  theme: ErrorTheme
}

/** A text of the error views. */
export function DRALM_Text({
  text = 'Label',
  styleType = 'primary',
  theme,
  style,
  ...props
}: Props) {
  const styles = STYLES(theme)
  // STYLES has no plain `primary` or `secondary`, so both are added here as the Normal size.
  const looks = { ...styles, primary: styles.primaryNormal, secondary: styles.secondaryNormal }
  return (
    <View>
      <Text style={[looks[styleType], style]} {...props}>
        {text}
      </Text>
    </View>
  )
}
