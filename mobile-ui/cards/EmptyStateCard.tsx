/*
 * Stacks an optional picture, title, text and up to two buttons in a centred column, leaving out
 * what is not given. It holds no state; presses go straight to the handlers passed in. Two
 * flexible spacers around the column set its height within the card.
 */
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

/**
 * Derived from `Button` itself, so the handlers and the passed-through props follow its type when
 * that changes.
 */
type ButtonProps = ComponentProps<typeof Button>

type Props = {
  image?: ImageSourcePropType
  title?: string
  text?: string
  /**
   * The button appears only when this is given: `buttonProps` with a `title` but no `buttonText`
   * draws nothing.
   */
  buttonText?: string
  onButtonPress?: ButtonProps['onPress']
  /** Its `title` and `onPress` win over the two above. */
  buttonProps?: ButtonProps
  secondaryButtonText?: string
  onSecondaryButtonPress?: ButtonProps['onPress']
  /**
   * Spread last as well, so its `title` and `onPress` replace the two secondary props above.
   */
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
      {absolutePosition && <View style={styles.above} />}
      <View style={styles.content}>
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
      {absolutePosition && <View style={styles.below} />}
    </View>
  )
}

/**
 * `above` starts from 0 and `below` from 200, and both grow alike, so the column sits 100 above
 * the middle. With 600 to share, 400 is left after the 200: `above` gets 200 and `below` 400. With
 * less than 200 to share, `above` has no height and `below` shrinks.
 */
const styles = StyleSheet.create({
  card: { flex: 1 },
  content: { alignItems: 'center', gap: 8 },
  above: { flexGrow: 1, flexBasis: 0 },
  // In a low card this room shrinks first.
  below: { flexGrow: 1, flexShrink: 1, flexBasis: 200 },
  picture: { width: 200, height: 150 },
  texts: { alignItems: 'center', padding: 15 },
  centred: { textAlign: 'center' },
  text: { lineHeight: 16, marginVertical: 10, textAlign: 'center' },
})
