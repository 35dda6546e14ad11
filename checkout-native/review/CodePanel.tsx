/*
 * Unfolds a row into a field for a code with an apply button, and shows a message when the service
 * gave no answer. The caller owns the text: what is typed leaves through `onChangeText` and comes
 * back as `text`, and applying is left to `onApply`. The panel keeps only its fold and the last
 * `isUnanswered` it saw, and it opens by itself when that turns true.
 */
import { TextBox } from '@qv/mobile-ui/base/TextBox'
import { FieldError } from '@qv/mobile-ui/form/FieldFrame'
import { Icon } from '@qv/mobile-ui/icons/Icon'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useState } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { FormButton, inputStyles } from '../form'
import { themes } from '../look/theme'
import { useTold } from './useTold'

type Props = {
  label: string | undefined
  applyLabel: string | undefined
  text: string
  onChangeText: (text: string) => void
  /** The service has not answered, so the order does not have the code. It stays for another try. */
  isUnanswered: boolean
  /**
   * Runs for the keyboard's submit as well as for the button. It is given no text, so the caller
   * applies what it holds itself.
   */
  onApply: () => void
  testId: string
}

/** A row that unfolds a field for a code */
export function CodePanel({
  label = '',
  applyLabel,
  text,
  onChangeText,
  isUnanswered,
  onApply,
  testId,
}: Props) {
  const done = useSharedText('done', 'Done')
  const notApplied = useSharedText(
    'codeNotApplied',
    'We could not check this code, so it was not applied. Please apply it again, or order without it.',
  )
  // Only the first render looks at the text. A panel that starts with a code starts open, and
  // emptying the field later does not fold it.
  const [isOpen, setIsOpen] = useState(text !== '')
  const [wasUnanswered, setWasUnanswered] = useState(isUnanswered)
  // State set while rendering makes React render again at once, before the folded row is shown.
  // The comparison keeps this from looping and lets it act on a change alone, so a person can
  // still fold the panel while the message stands.
  if (wasUnanswered !== isUnanswered) {
    setWasUnanswered(isUnanswered)
    if (isUnanswered) setIsOpen(true)
  }
  const error = isUnanswered ? notApplied : undefined
  // The ref goes on the outer view because that one is mounted even while the panel is folded; the
  // alert is not.
  const place = useTold(error)
  return (
    <View ref={place}>
      <Pressable
        accessibilityRole="button"
        aria-expanded={isOpen}
        onPress={() => setIsOpen(!isOpen)}
        style={styles.row}
        {...accessibility(testId)}
      >
        <Text style={styles.label}>{label}</Text>
        <View style={isOpen && styles.turned}>
          <Icon iconName="CHEVRON_DOWN" size={20} color={themes.colors.eerieBlack} />
        </View>
      </Pressable>
      {isOpen && (
        <View style={styles.panel}>
          <TextBox
            accessibilityLabel={label}
            autoCapitalize="characters"
            value={text}
            onChangeText={onChangeText}
            onSubmitEditing={onApply}
            aria-invalid={Boolean(error)}
            accessibilityHint={error}
            style={[inputStyles.inputBox, styles.input]}
            {...accessibility(`${testId}-input`)}
          />
          {error && (
            <View role="alert" style={styles.error} {...accessibility(`${testId}-error`)}>
              <FieldError errorId={`${testId}-error-text`} message={error} look={errorLook} />
            </View>
          )}
          <FormButton
            color="white"
            outline
            label={applyLabel || done}
            onPress={onApply}
            testId={`${testId}-apply`}
          />
        </View>
      )}
    </View>
  )
}

const errorLook = { error: inputStyles.errorMessage }

/**
 * `panel` reaches 20 past each side, so `input` and `error` come back in by the same 20. The 12
 * below the input and the -8 above the error leave 4 between them.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 10,
  },
  label: {
    flex: 1,
    fontFamily: fontFamily.regular,
    fontSize: themes.fontSize.md,
    lineHeight: 20,
    color: themes.colors.eerieBlack,
  },
  turned: { transform: [{ rotate: '180deg' }] },
  // The button keeps the page's sides free by itself.
  panel: { marginHorizontal: -20 },
  input: { marginHorizontal: 20, marginBottom: 12 },
  error: { marginHorizontal: 20, marginTop: -8, marginBottom: 12 },
})
