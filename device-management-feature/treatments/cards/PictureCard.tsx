/*
 * Draws a card with a picture at the left and up to three lines of text beside it. The same
 * content is put into a plain view or a pressable one, depending on whether there is a handler.
 * `Line` leaves out a text that is missing or empty.
 */
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { Image } from 'expo-image'
import { Pressable, StyleSheet, Text, View } from 'react-native'

type Props = {
  /** Its test identifier */
  label: string
  /** Without one its place stays empty. */
  pictureUrl?: string
  /** In small letters above the title */
  above?: string
  title?: string
  below?: string
  /** Without it the card only tells something. */
  onPress?: () => void
}

/** What a treatment is made of: a picture, and up to three short lines beside it. */
export function PictureCard({ label, pictureUrl, above, title, below, onPress }: Props) {
  const content = (
    <>
      <View style={styles.picture}>
        {pictureUrl && (
          <Image source={{ uri: pictureUrl }} contentFit="contain" style={styles.fill} />
        )}
      </View>
      <View style={styles.texts}>
        <Line text={above} style={styles.small} />
        <Line text={title} style={styles.title} />
        <Line text={below} style={styles.below} />
      </View>
    </>
  )
  // A view without the button role, so that assistive technology does not announce something to
  // press where nothing happens.
  if (!onPress)
    return (
      <View style={styles.card} {...accessibility(label)}>
        {content}
      </View>
    )
  // `onPress` is called without the press event, so a handler with an optional parameter does not
  // receive the event in its place.
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => onPress()}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
      {...accessibility(label)}
    >
      {content}
    </Pressable>
  )
}

/**
 * Returns null for an empty text, so neither a blank line nor its share of the `gap` remains.
 */
const Line = ({ text, style }: { text?: string; style: object }) =>
  text ? (
    <Text numberOfLines={1} style={style}>
      {text}
    </Text>
  ) : null

/**
 * The picture's box has a fixed size even when empty, which keeps the texts of cards in a list
 * aligned.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 10,
    borderRadius: 5,
    backgroundColor: colors.white,
  },
  pressed: { opacity: 0.6 },
  picture: { width: 70, height: 70 },
  fill: { flex: 1 },
  texts: { flex: 1, gap: 2 },
  small: { ...textStyles.bodySmall, color: colors.neutral70 },
  title: { ...textStyles.bodyMediumBold, color: colors.primaryBlack },
  below: { ...textStyles.bodyMedium, color: colors.primaryBlack },
})
