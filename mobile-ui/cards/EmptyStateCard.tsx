import type { ComponentProps } from 'react'
import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import { Text } from '../base/themed'
import { Button } from '../button/Button'
import { h3, paragraph } from '../tokens/typography'

type ButtonProps = ComponentProps<typeof Button>

type Props = {
  image?: ImageSourcePropType
  title?: string
  text?: string
  buttonText?: string
  onButtonPress?: ButtonProps['onPress']
  /** Count before the title and the action above */
  buttonProps?: ButtonProps
  secondaryButtonText?: string
  onSecondaryButtonPress?: ButtonProps['onPress']
  secondaryButtonProps?: ButtonProps
  style?: StyleProp<ViewStyle>
  textContainerStyle?: StyleProp<ViewStyle>
  /** In the middle of the card, a little higher; else from its top */
  absolutePosition?: boolean
}

/** Says why there is nothing yet, and what to do about it. */
export function EmptyStateCard({
  image,
  title,
  text,
  buttonText,
  onButtonPress,
  buttonProps,
  secondaryButtonText,
  onSecondaryButtonPress,
  secondaryButtonProps,
  style,
  textContainerStyle,
  absolutePosition = true,
}: Props) {
  return (
    <View style={[styles.card, style]}>
      <View style={absolutePosition && styles.middle}>
        {image && <Image source={image} resizeMode="contain" style={styles.picture} />}
        <View style={[styles.texts, textContainerStyle]}>
          {title && <Text style={[h3, styles.centred]}>{title}</Text>}
          {text && <Text style={[paragraph, styles.text]}>{text}</Text>}
        </View>
        {buttonText && <Button title={buttonText} onPress={onButtonPress} {...buttonProps} />}
        {secondaryButtonText && (
          <Button
            title={secondaryButtonText}
            onPress={onSecondaryButtonPress}
            {...secondaryButtonProps}
          />
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { flex: 1 },
  middle: {
    ...StyleSheet.absoluteFill,
    top: -100,
    bottom: 100,
    alignItems: 'center',
    justifyContent: 'center',
  },
  picture: { alignSelf: 'center', width: 200, height: 150 },
  texts: { alignItems: 'center', padding: 15 },
  centred: { textAlign: 'center' },
  text: { lineHeight: 16, marginVertical: 10, textAlign: 'center' },
})
