/*
 * Draws a heading above a text box of one of two heights. What is typed is not kept here: the
 * value and its change handler pass straight through to the box.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { TextBox } from '@qv/mobile-ui/base/TextBox'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, type TextInputProps, View } from 'react-native'

/**
 * The omitted props are set below, or, like `placeholder`, allowed to be null as well. Since the
 * rest is spread last, it wins over `autoCorrect` and the label.
 */
type Props = Omit<TextInputProps, 'placeholder' | 'style' | 'multiline'> & {
  heading?: string | null
  placeholder?: string | null
  isLong?: boolean
}

/** What is typed into it may have several lines. */
export const MailField = ({ heading, placeholder, isLong = false, ...input }: Props) => (
  <View style={styles.field}>
    <ContentText style={styles.heading}>{heading}</ContentText>
    <TextBox
      multiline
      autoCorrect
      aria-label={heading || placeholder || undefined}
      placeholder={placeholder ?? undefined}
      placeholderTextColor={colors.neutral700}
      style={[styles.box, { height: isLong ? 112 : 64 }]}
      {...input}
    />
  </View>
)

/**
 * Text starts at the top edge, where Android would centre it in a tall box.
 */
const styles = StyleSheet.create({
  field: { gap: 8 },
  heading: { ...textStyles.bodyMediumBold, color: colors.primaryBlack },
  box: { paddingVertical: 8, textAlignVertical: 'top' },
})
