/*
 * Draws a picture beside a text and an underlined link, and calls back when the link is pressed.
 * The link is a component of its own, exported so that other parts can use it with their own label
 * and text style.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Layout } from '@qv/mobile-ui/page/layout'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { Pressable, StyleSheet, Text, type TextStyle, View } from 'react-native'

/**
 * Only `onPress` is required. Without words or a picture the row still keeps the 80 by 120 place
 * of the picture.
 */
type Props = { picture?: Picture; text?: string; linkText?: string; onPress: () => void }

/** Invites a person without a challenge to choose one. */
export const NoChallenge = ({ picture, text, linkText, onPress }: Props) => (
  <View style={styles.row}>
    <Image source={pictureSource(picture)} contentFit="cover" style={styles.picture} />
    <View style={styles.texts}>
      <ContentText style={styles.text}>{text}</ContentText>
      <WidgetLink
        label="achievements-manage-challenges-btn"
        text={linkText}
        textStyle={styles.link}
        onPress={onPress}
      />
    </View>
  </View>
)

type LinkProps = { label: string; text?: string; textStyle: TextStyle; onPress: () => void }

/**
 * The handler is called without the press event, so a function with optional parameters does not
 * take the event for one of them. `textStyle` comes last and can override the underline.
 */
export const WidgetLink = ({ label, text, textStyle, onPress }: LinkProps) => (
  <Pressable
    role="button"
    hitSlop={{ left: 10, right: 10 }}
    onPress={() => onPress()}
    style={({ pressed }) => [styles.target, pressed && styles.pressed]}
    {...accessibility(label)}
  >
    <Text style={[styles.underlined, textStyle]}>{text}</Text>
  </Pressable>
)

/**
 * `flex-start` keeps the link as wide as its text. Stretched over the column, the blank space
 * beside it would react to presses too.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  picture: { width: 80, height: 120 },
  texts: { flex: 1, gap: 4 },
  text: { ...textStyles.bodyMedium, color: colors.primaryBlack },
  link: { ...textStyles.bodyMediumBold, color: colors.primaryBlack },
  target: {
    minHeight: Layout.DEFAULT_BUTTON_HEIGHT,
    alignSelf: 'flex-start',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.6 },
  underlined: { textDecorationLine: 'underline' },
})
