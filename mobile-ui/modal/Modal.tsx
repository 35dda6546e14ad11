/*
 * Lays out a title row, a scrolling message and the caller's buttons inside the card that `Dialog`
 * draws. Colours and the face come from the theme, while the caller's own styles for title and
 * message are applied last and win. It holds no state and does not open or close itself.
 */
import type { ReactNode } from 'react'
import {
  Image,
  type ImageSourcePropType,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
} from 'react-native'
import { accessibility } from '../accessibility'
import { Heading } from '../base/Heading'
import { Dialog, type ModalTheme } from './Dialog'

type Props = {
  theme: ModalTheme
  title?: string
  titleStyle?: StyleProp<TextStyle>
  message?: string
  messageStyle?: StyleProp<TextStyle>
  /**
   * Left out, the message keeps its full length and scrolls; with a number, it is cut after that
   * many lines.
   */
  messageMaxLines?: number
  /** Before the title */
  icon?: ImageSourcePropType
  /** The buttons below the message */
  children?: ReactNode
}

/** A card with a title, a message and buttons. Where it is to appear, its caller puts it. */
export function Modal({
  theme,
  title,
  titleStyle,
  message,
  messageStyle,
  messageMaxLines,
  icon,
  children,
}: Props) {
  // Stands first in both style lists, so `titleStyle` and `messageStyle` can replace its colour
  // and face.
  const text = { color: theme.colors.neutral100, fontFamily: theme.font.regular }
  return (
    <Dialog theme={theme} additionalStyle={styles.area}>
      <View style={styles.titleRow}>
        {icon && (
          <Image
            source={icon}
            resizeMode="contain"
            tintColor={theme.colors.primary}
            style={styles.icon}
          />
        )}
        <Heading
          numberOfLines={2}
          style={[text, styles.title, titleStyle]}
          {...accessibility('title')}
        >
          {title}
        </Heading>
      </View>
      <ScrollView style={[styles.message, Boolean(title) && styles.belowTitle]}>
        <Text
          numberOfLines={messageMaxLines}
          style={[text, styles.messageText, messageStyle]}
          {...accessibility('message')}
        >
          {message}
        </Text>
      </ScrollView>
      {children}
    </Dialog>
  )
}

/**
 * `message` does not grow, so a short text takes just its own height, and one taller than 350
 * scrolls while the buttons stay below it. `belowTitle` adds its gap only for a title that is not
 * empty.
 */
const styles = StyleSheet.create({
  area: { marginHorizontal: 16 },
  titleRow: { flexDirection: 'row', gap: 8 },
  icon: { width: 25, height: 25 },
  title: { flex: 1, fontSize: 20, lineHeight: 24 },
  message: { flexGrow: 0, maxHeight: 350, marginBottom: 40 },
  belowTitle: { marginTop: 16 },
  messageText: { fontSize: 15, lineHeight: 22 },
})
